import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { usePaymentQueue } from '../../store/wallet/paying';

/** Why it takes so long: the payment before has not been mined yet. */
export const AwaitedPayment = () =>
  usePaymentQueue((state) => state.isWaiting) && (
    <HelperText
      type="informative"
      variant="filler"
      icon="CircleExclamation"
      useI18n
      text="chain:text_awaits_payment"
    />
  );
