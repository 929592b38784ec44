import { rootNavigation } from '../../../navigation/navigation';

/** Past the form of a payment, which could send it once more. */
export const toPortfolio = () =>
  rootNavigation.replaceListScreenByNewScreen(['send-token', 'confirm-transaction', 'result-transaction'], {
    name: 'wallet-portfolio',
  });
