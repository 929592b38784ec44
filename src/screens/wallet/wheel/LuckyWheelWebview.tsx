import { useLayoutEffect } from 'react';
import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { pageFailed } from '../../../components/browser/pageFailed';
import { useIsPainted } from '../../../components/frame/AfterFirstFrame';
import { getEnv } from '../../../config/env';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { SignedInPage } from '../../../platform/signedInPage';
import { useAuthController } from '../../../store/session/authController';
import { WALLET_STATUS } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { parseSafe } from '../../../utils/parseSafe';

const wheelPage = () =>
  getEnv('LUCKY_WHEEL_URL') ?? `https://${getEnv('SELF_DOMAIN')}/lucky-wheel/mobile?isWebview=true`;

/** What the page tells the app. */
const EventLuckyWheel = {
  ON_BACK: 'onBack',
  ACTIVATE_WALLET: 'onActivatedWalletMission',
  REWARD: 'onViewCumulativeMedals',
} as const;

function follow(text: string) {
  const type = parseSafe<{ type?: unknown }>(text)?.type;
  if (type === EventLuckyWheel.ON_BACK) rootNavigation.goBack();
  if (type === EventLuckyWheel.REWARD) rootNavigation.navigate('user-reward');
  const { status } = useWalletStore.getState().wallet.data;
  if (type === EventLuckyWheel.ACTIVATE_WALLET && status === WALLET_STATUS.INACTIVE) {
    rootNavigation.navigate('activate-wallet', { isFromLuckyWheelWebview: true });
  }
}

/** The campaign's page, which fills the screen and brings its own way back. */
export function LuckyWheelWebview({ navigation }: ScreenProps<'lucky-wheel-webview'>) {
  const isPainted = useIsPainted();
  const isSignedIn = useAuthController((state) => Boolean(state.authUser?.session?.idToken));
  const refreshToken = useAuthController((state) => state.authUser?.session?.refreshToken);
  useLayoutEffect(() => navigation.setOptions({ statusBarStyle: 'light' }), [navigation]);
  if (!isSignedIn || !isPainted) return null;
  return (
    <View testID="lucky_wheel.page" style={tw('flex-1')}>
      <SignedInPage
        uri={wheelPage()}
        title="Lucky wheel"
        refreshToken={refreshToken}
        renderFailed={pageFailed}
        // A page below another one has no say in where the member goes.
        onMessage={(text) => navigation.isFocused() && follow(text)}
      />
    </View>
  );
}
