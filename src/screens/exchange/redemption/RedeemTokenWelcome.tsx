import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useUserIdAuth } from '../../../store/session/authSelectors';
import { useCommonController } from '../../../store/session/commonController';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { refusalOf } from '../../../store/wallet/walletFailure';
import { isRefusal } from '../../../utils/isRefusal';
import { Intro } from './Intro';
import { RedemptionPage } from './RedemptionPage';
import { prepareDataForSteps } from './redemptionSteps';
import { StepItem } from './StepItem';
import { SupportLine } from './SupportLine';

/** What a member has to do before the first redemption. */
export function RedeemTokenWelcome() {
  const userId = useUserIdAuth();
  const isVerified = useCommonController((state) => state.myProfile?.isVerified);
  const { state, vouchers } = useRedeemTokenStore((store) => store.redemptionInfo) ?? {};
  const [isLoading, setLoading] = useState(true);
  const [hadNoAnswer, setNoAnswer] = useState(false);
  const load = () =>
    Promise.all([
      userId && useCommonController.getState().actions.getMyProfile({ userId }),
      useRedeemTokenStore.getState().actions.getRedemptionInfo({
        onSuccess: () => setNoAnswer(false),
        onError: (failure) => setNoAnswer(!isRefusal(refusalOf(failure))),
      }),
    ]);
  const begin = () => void load().finally(() => setLoading(false));
  useEffect(begin, []);
  const retry = () => {
    setLoading(true);
    begin();
  };
  return (
    <RedemptionPage
      testID="redemption.welcome"
      title="chain:token_swap:title_screen_token_swap"
      onRefresh={isLoading ? undefined : load}
      foot={!isLoading && <SupportLine />}
    >
      {isLoading ? (
        <LoadingIndicator style={{ padding: 48 }} />
      ) : hadNoAnswer && !state ? (
        // Who has registered isn't told to do so.
        <LoadFailed onRetry={retry} />
      ) : (
        <>
          <Intro title="chain:token_swap:text_to_swap" text="chain:token_swap:text_please_check" />
          <View style={tw('p-large rounded-lg bg-colorBackgroundSurface')}>
            {prepareDataForSteps(isVerified, state, vouchers).map((step) => (
              <StepItem key={step.id} data={step} />
            ))}
          </View>
        </>
      )}
    </RedemptionPage>
  );
}
