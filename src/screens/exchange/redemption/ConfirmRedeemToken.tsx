import { useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { onBack, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { AwaitedPayment } from '../../../components/Wallet/AwaitedPayment';
import { FormTransactionPassword } from '../../../components/Wallet/FormTransactionPassword';
import { useWalletPassword } from '../../../components/Wallet/useWalletPassword';
import { useT } from '../../../locales/i18n';
import { screenCloser } from '../../../navigation/navigation';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { BUFFER_BALANCE_TRANSFER_FEE } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { HelperError } from '../HelperError';
import { ConfirmRedemption } from './ConfirmRedemption';
import { Note } from './Note';
import { redeemWeek } from './redeemWeek';

const refuse = onBack(() => {});

/** Releases the tokens of a week. The overview then tells how it went. */
export function ConfirmRedeemToken() {
  const t = useT();
  const isRedeeming = useRedeemTokenStore((state) => state.redeemTokenState.loading);
  const balance = useWalletStore((state) => state.wallet.data.balances?.[0]?.balance);
  const tokenName = useWalletStore((state) => state.platFormToken.symbol);
  const [isRefetching, setRefetching] = useState(false);
  const isLow = Number(balance ?? 0) < BUFFER_BALANCE_TRANSFER_FEE;
  const finish = screenCloser(useRoute());
  const { useFormData, isUnlocking, canUnlock, unlock } = useWalletPassword(
    () => void redeemWeek().finally(() => finish()),
  );
  const isBusy = isRedeeming || isUnlocking || isRefetching;

  useLeaveQuestion(isBusy, refuse);
  const submit = async () => {
    if (isLow) {
      setRefetching(true);
      const answer = await useWalletStore.getState().actions.getWalletDetail();
      setRefetching(false);
      const held = Number(answer?.walletData.balances[0]?.balance ?? 0);
      if (held <= BUFFER_BALANCE_TRANSFER_FEE) return;
    }
    unlock();
  };
  return (
    <ConfirmRedemption
      testID="redemption.confirm_week"
      isBusy={isBusy}
      isProcessing={isRedeeming}
      foot={
        isRedeeming ? (
          <AwaitedPayment />
        ) : (
          <>
            <HelperError
              isError={isLow && !isRefetching}
              message={t('chain:text_error_insufficient_balance', { tokenName })}
            />
            <ButtonV45.Primary
              useI18n
              size="large"
              disabled={!canUnlock}
              loading={isUnlocking || isRefetching}
              onPress={() => void submit()}
            >
              chain:token_swap:btb_swap
            </ButtonV45.Primary>
            <Note text="chain:token_swap:text_you_need_small_qav" />
          </>
        )
      }
    >
      <FormTransactionPassword
        useFormData={useFormData}
        disabled={isUnlocking || isRefetching}
        onSubmit={() => void submit()}
      />
    </ConfirmRedemption>
  );
}
