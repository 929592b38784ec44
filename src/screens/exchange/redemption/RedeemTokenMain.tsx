import { useEffect, useState } from 'react';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { rootNavigation } from '../../../navigation/navigation';
import { walletRouteNames } from '../../../navigation/routeNames';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { DetailRedeemToken } from './DetailRedeemToken';
import { Intro } from './Intro';
import { RedemptionPage } from './RedemptionPage';
import { ReleaseBlock } from './ReleaseBlock';

const toWallet = () =>
  rootNavigation.replaceListScreenByNewScreen(
    [
      walletRouteNames.redeemTokenPreviewInfo,
      walletRouteNames.confirmRedeemInfo,
      walletRouteNames.redeemTokenMain,
      walletRouteNames.confirmRedeemToken,
    ],
    { name: walletRouteNames.walletPortfolio },
  );

/** What is still on its way stays known: it would be redeemed once more. */
function forgetOutcome() {
  const { redeemTokenState, actions } = useRedeemTokenStore.getState();
  if (!redeemTokenState.loading) actions.resetRedeemTokenState();
}

/** How far the redemption is, with the week's release when it is due. */
export function RedeemTokenMain() {
  const redemptionAddress = useRedeemTokenStore((state) => state.redemptionInfo?.redemptionAddress);
  const reading = useRedeemTokenStore((state) => state.redemptionOnChain);
  const isReading = useRedeemTokenStore((state) => state.loadingGetRedemption);
  const [isAsking, setAsking] = useState(true);
  const { getRedemptionInfo, getRedemption } = useRedeemTokenStore.getState().actions;
  useEffect(() => {
    void getRedemptionInfo().finally(() => setAsking(false));
    return forgetOutcome;
  }, []);
  useEffect(() => {
    void getRedemption({ redemptionAddress });
  }, [redemptionAddress]);

  const retry = () => {
    if (redemptionAddress) return void getRedemption({ redemptionAddress });
    setAsking(true);
    void getRedemptionInfo().finally(() => setAsking(false));
  };
  const refresh = () => {
    forgetOutcome();
    return getRedemption({ redemptionAddress, isRefresh: true });
  };
  const isKnown = Boolean(reading.duration);
  return (
    <RedemptionPage
      testID="redemption.main"
      title="chain:token_swap:title_screen_token_swap"
      onBack={toWallet}
      onRefresh={isKnown ? refresh : undefined}
      foot={isKnown && <ReleaseBlock />}
    >
      {isKnown ? (
        <>
          <Intro
            title="chain:token_swap:text_swap_your_qav_token"
            text="chain:token_swap:text_thank_to_all_qav_holders"
          />
          <DetailRedeemToken data={reading} />
        </>
      ) : isReading || isAsking ? (
        <LoadingIndicator style={{ padding: 48 }} />
      ) : (
        <LoadFailed onRetry={retry} />
      )}
    </RedemptionPage>
  );
}
