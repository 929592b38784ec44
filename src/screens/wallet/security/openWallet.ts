import { rootNavigation } from '../../../navigation/navigation';

/** Where members may have been when the wallet asked for the recovery key. None is worth going back to. */
const left = [
  'wallet-settings',
  'security',
  'change-wallet-password',
  'login-with-recovery-key',
  'forgot-wallet-password',
  'reset-wallet-password',
];

/** To the wallet, in place of the pages that have led to it. */
export const openWallet = () =>
  rootNavigation.replaceListScreenByNewScreen(left, { name: 'wallet-portfolio' });
