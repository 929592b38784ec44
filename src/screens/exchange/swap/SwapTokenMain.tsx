import { useEffect } from 'react';
import { Animated, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { CircleSpinner } from '../../../baseComponents/Spinner/CircleSpinner';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { isExpired, isSwapDisabled, quoteOnShow } from '../../../store/wallet/swapHelpers';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { isSameAddress } from '../../../wallet-core/records';
import { BottomInfo } from './BottomInfo';
import { BoxInputSwap } from './BoxInputSwap';
import { NumericKeyboard } from './NumericKeyboard';
import { formatValueNumeric, type NumericKey } from './numericKeys';
import { askForQuote, openSwapLoop, typeAmount } from './swapLoop';
import { useShakeAnimation } from './useShakeAnimation';
import { decimalsOf } from './useTokenDecimals';

function openSettings() {
  trackEvent({ event: TrackingEventChain.SWAP_SETTINGS_NAVIGATED });
  rootNavigation.navigate('swap-token-settings');
}

const LoadingPool = () => (
  <View style={tw('flex-1 items-center justify-center gap-large px-extraLarge')}>
    <Image source={imageRegistry.img_qav_token} style={{ width: 63, height: 63 }} />
    <View style={tw('flex-row items-center gap-small')}>
      <View>
        <CircleSpinner size={16} isThreeQuarters />
      </View>
      <TextComponentV45.BodyMRegular useI18n className="shrink">
        chain:token_swap_qav_wallet:text_loading_pool
      </TextComponentV45.BodyMRegular>
    </View>
  </View>
);

/** Swaps the wallet's two tokens. An amount can be typed on either side, the other one follows. */
export function SwapTokenMain() {
  const t = useT();
  const insets = useSafeAreaInsets();
  useEffect(openSwapLoop, []);
  const { shake, animatedStyle } = useShakeAnimation();
  const footRef = useToastFoot();
  const platformAddress = useWalletStore((state) => state.platFormToken.address);
  const isBusy = useSwapTokenStore(({ loadingExact, refreshingExact }) => loadingExact && !refreshingExact);
  const isDisabled = useSwapTokenStore((state) => isSwapDisabled(state, platformAddress));
  const isLoading = useSwapTokenStore(
    ({ loadingPools, pools, selectedTokenAddress }) => loadingPools && !pools[selectedTokenAddress],
  );

  const press = (key: NumericKey) => {
    const { pairToken, focusingTokenAddress } = useSwapTokenStore.getState();
    const side = focusingTokenAddress
      ? pairToken.find(({ address }) => isSameAddress(address, focusingTokenAddress))
      : undefined;
    const amount = formatValueNumeric(side?.valueInput, key, decimalsOf(side?.address));
    if (amount === side?.valueInput) return;
    if (!side) shake();
    typeAmount(amount);
  };
  const review = () => {
    const quote = quoteOnShow(useSwapTokenStore.getState());
    if (!quote) return;
    if (isExpired(quote)) {
      askForQuote();
      return;
    }
    trackEvent({ event: TrackingEventChain.SWAP_REVIEW_NAVIGATED });
    rootNavigation.navigate('swap-token-review');
  };

  const gear = {
    type: 'icon',
    iconType: 'Gear',
    testID: 'swap.settings',
    label: t('chain:token_swap_qav_wallet:title_swap_settings'),
    onPress: openSettings,
    iconBtnProps: { disabled: isBusy },
  } as const;
  return (
    <View testID="swap" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: 'chain:token_swap_qav_wallet:title_swap' } }}
        rightAction={[!isLoading && gear]}
      />
      {isLoading ? (
        <LoadingPool />
      ) : (
        <>
          <ScrollView style={tw('flex-1')} contentContainerStyle={tw('p-large')}>
            <Animated.View style={animatedStyle}>
              <BoxInputSwap disable={isBusy} />
            </Animated.View>
          </ScrollView>
          <View ref={footRef} style={tw('gap-base px-large pb-small')}>
            <BottomInfo isBusy={isBusy} hideFee={isDisabled} />
            <ButtonV45.Primary
              testID="swap.submit"
              useI18n
              size="xLarge"
              disabled={isDisabled}
              onPress={review}
            >
              chain:token_swap_qav_wallet:btn_swap
            </ButtonV45.Primary>
          </View>
          <NumericKeyboard disabled={isBusy} onPress={press} />
          <View style={{ height: Math.max(insets.bottom, 8) }} />
        </>
      )}
    </View>
  );
}
