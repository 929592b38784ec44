import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DetailRow } from '../../../components/Wallet/DetailRow';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { UnlockState } from '../../../store/wallet/walletConstants';
import { Intro } from '../redemption/Intro';
import { RedemptionPage } from '../redemption/RedemptionPage';
import { SupportLine } from '../redemption/SupportLine';
import { TokenAmount } from '../redemption/TokenAmount';
import { useConnectMetamaskStore } from './connectMetamaskStore';
import { ListConnectedWallet } from './ListConnectedWallet';
import { useConnectMetamask } from './useConnectMetamask';
import { askToConfirm } from './WalletDialogs';

/** The outside wallets whose vouchers are redeemed. Once they are confirmed, they only show. */
export function ConnectMetamask() {
  const { confirmWallets } = useConnectMetamask();
  const redemptionInfo = useRedeemTokenStore((state) => state.redemptionInfo) ?? {};
  const isConfirming = useConnectMetamaskStore((state) => state.walletAddedState.confirmLoading);
  const isEmpty = !redemptionInfo.vouchers?.length;
  return (
    <RedemptionPage
      testID="connect_metamask"
      title="chain:token_swap:title_connect_metamask"
      onRefresh={() => useRedeemTokenStore.getState().actions.getRedemptionInfo()}
      foot={
        <>
          {!isEmpty && (
            <DetailRow label="chain:token_swap:text_total_balance_wallet">
              <TokenAmount amount={redemptionInfo.totalAmount} isStrong />
            </DetailRow>
          )}
          {redemptionInfo.state !== UnlockState.CONFIRMED_WALLET && (
            <ButtonV45.Primary
              useI18n
              size="large"
              disabled={isEmpty}
              loading={isConfirming}
              onPress={() => askToConfirm(redemptionInfo, confirmWallets)}
            >
              chain:token_swap:btn_confirm_wallet_bsc
            </ButtonV45.Primary>
          )}
          <SupportLine />
        </>
      }
    >
      <Intro
        title="chain:token_swap:title_connect_wallets"
        text="chain:token_swap:text_connect_up_to_3_wallet"
      />
      <ListConnectedWallet />
    </RedemptionPage>
  );
}
