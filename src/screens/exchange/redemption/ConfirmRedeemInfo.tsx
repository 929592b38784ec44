import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { FormTransactionPassword } from '../../../components/Wallet/FormTransactionPassword';
import { useWalletPassword } from '../../../components/Wallet/useWalletPassword';
import { rootNavigation } from '../../../navigation/navigation';
import { walletRouteNames } from '../../../navigation/routeNames';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { UnlockState } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { ConfirmRedemption } from './ConfirmRedemption';
import { Note } from './Note';

const toWallet = () =>
  rootNavigation.replaceListScreenByNewScreen(
    [
      walletRouteNames.redeemTokenWelcome,
      walletRouteNames.redeemTokenSelectWallets,
      walletRouteNames.redeemTokenFillWallet,
      walletRouteNames.redeemTokenPreviewInfo,
      walletRouteNames.confirmRedeemInfo,
    ],
    { name: walletRouteNames.walletPortfolio },
  );

/** Agrees to the rate, and says where the tokens go. Then the platform takes its time. */
export function ConfirmRedeemInfo() {
  const { params } = useRoute() as { params?: { isProcessingConfirm?: boolean } };
  const isSending = useRedeemTokenStore((state) => state.confirmRateState.isProcessing);
  const isQueued = useRedeemTokenStore(
    ({ redemptionInfo }) => redemptionInfo?.state === UnlockState.IN_QUEUED,
  );
  const { confirmRedemptionRate, getRedemptionInfo, resetConfirmRateState } =
    useRedeemTokenStore.getState().actions;
  useEffect(() => resetConfirmRateState, []);

  // The address that the member sees on the way here and confirms, whatever becomes of it while the wallet is opened.
  const ownAddress = useRedeemTokenStore(({ checkAddressState }) => checkAddressState.arbAddress);
  const walletAddress = useWalletStore(({ wallet }) => wallet.data.smartAccountAddress);
  const publicAddress = ownAddress || walletAddress;
  const { useFormData, isUnlocking, canUnlock, unlock } = useWalletPassword(() => {
    if (!publicAddress) return;
    void confirmRedemptionRate({
      publicAddress,
      onSuccess: () => void getRedemptionInfo(),
    });
  });
  const isProcessing = isSending || isQueued || Boolean(params?.isProcessingConfirm);
  // It is confirmed once and for good: not after somebody has gone back, and not a second time from the preview.
  const finish = useLeaveQuestion(isUnlocking || isProcessing, (leave, close, isLink) => {
    if (isLink) leave();
    else if (!isUnlocking) close(toWallet);
  });
  return (
    <ConfirmRedemption
      testID="redemption.confirm_rate"
      isBusy={isUnlocking}
      isProcessing={isProcessing}
      foot={
        isProcessing ? (
          <ButtonV45.Primary useI18n size="large" onPress={() => finish(toWallet)}>
            chain:token_swap:btn_back_to_wallet
          </ButtonV45.Primary>
        ) : (
          <>
            <ButtonV45.Primary
              useI18n
              size="large"
              disabled={!canUnlock || !publicAddress}
              loading={isUnlocking}
              onPress={unlock}
            >
              chain:token_swap:btn_confirm_swap
            </ButtonV45.Primary>
            <Note text="chain:token_swap:text_one_confirm" />
          </>
        )
      }
    >
      <FormTransactionPassword useFormData={useFormData} disabled={isUnlocking} onSubmit={unlock} />
    </ConfirmRedemption>
  );
}
