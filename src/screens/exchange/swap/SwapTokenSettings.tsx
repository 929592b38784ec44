import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { ToggleSwitch } from '../../../baseComponents/v4.5/ToggleSwitch/ToggleSwitch';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ToastType } from '../../../config/toastType';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation, useBackPressListener } from '../../../navigation/navigation';
import { showToast } from '../../../store/modalStore';
import { DEFAULT_VALUE_SLIPPAGE, slippageOf } from '../../../store/wallet/swapHelpers';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { SlippageValues } from './SlippageValues';
import { clearAmounts } from './swapLoop';

/** Whichever way the page was left: amounts that were quoted for another slippage are typed anew. */
function leave() {
  const { swapSettings } = useSwapTokenStore.getState();
  const slippage = slippageOf(swapSettings);
  trackEvent({
    event: TrackingEventChain.SWAP_SLIPPAGE_SET,
    properties: { slippage: swapSettings.isAutoSlippage ? 'auto' : slippage },
  });
  if (slippage === swapSettings.prevSlippageValue) return;
  clearAmounts('resetValue when change slippage');
  useSwapTokenStore.getState().actions.setPrevSlippageValue(slippage);
}

const Row = ({ title, text, children }: { title: TextKey; text: TextKey; children: ReactNode }) => (
  <View style={tw('flex-row items-center gap-large')}>
    <View style={tw('flex-1 gap-tiny')}>
      <TextComponentV45.BodyMMedium useI18n>{title}</TextComponentV45.BodyMMedium>
      <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
        {text}
      </TextComponentV45.BodySRegular>
    </View>
    {children}
  </View>
);

/** How far the price may move while a swap is on its way. */
export function SwapTokenSettings() {
  const t = useT();
  const settings = useSwapTokenStore((state) => state.swapSettings);
  const { setValueSlippage, toggleAutoSlippage } = useSwapTokenStore((state) => state.actions);
  useBackPressListener(rootNavigation.goBack);
  useEffect(() => leave, []);

  const toggle = () => {
    if (!settings.isAutoSlippage) setValueSlippage(DEFAULT_VALUE_SLIPPAGE, false);
    toggleAutoSlippage();
  };
  const explain = () =>
    showToast({
      content: 'chain:token_swap_qav_wallet:tooltip_slippage',
      type: ToastType.NEUTRAL,
      shouldShowCloseIcon: false,
    });
  return (
    <View testID="swap.settings_page" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'chain:token_swap_qav_wallet:title_swap_settings' } }}
      />
      <FormScroll contentContainerStyle={tw('gap-large p-large')}>
        <Row
          title="chain:token_swap_qav_wallet:text_auto_slippage"
          text="chain:token_swap_qav_wallet:text_desc_auto_slippage"
        >
          <ToggleSwitch
            testID="swap.auto_slippage"
            aria-label={t('chain:token_swap_qav_wallet:text_auto_slippage')}
            isChecked={settings.isAutoSlippage}
            onValueChanged={toggle}
          />
        </Row>
        <View style={tw('flex-row items-center justify-between')}>
          <View style={tw('flex-row items-center gap-tiny')}>
            <TextComponentV45.BodyMMedium useI18n>
              chain:token_swap_qav_wallet:text_slippage_value
            </TextComponentV45.BodyMMedium>
            <Icon
              icon="iconAlertSystemError"
              size={16}
              tintColor={colorTokens.colorIconSecondary}
              hitSlop={{ top: 14, bottom: 14, left: 14, right: 14 }}
              ignoreInternet
              aria-label={t('chain:token_swap_qav_wallet:text_slippage_value')}
              onPress={explain}
            />
          </View>
          <TextComponentV45.BodyMMedium testID="swap.slippage">{`${slippageOf(settings)}%`}</TextComponentV45.BodyMMedium>
        </View>
        {!settings.isAutoSlippage && <SlippageValues />}
        <View style={tw('h-px bg-colorBorderDivider')} />
        <Row
          title="chain:token_swap_qav_wallet:text_transacion_deadline"
          text="chain:token_swap_qav_wallet:text_decs_deadline"
        >
          <TextComponentV45.BodyMMedium color={colorTokens.colorTextDisable}>
            {`${settings.deadline} min`}
          </TextComponentV45.BodyMMedium>
        </Row>
      </FormScroll>
      <KeyboardSpacer />
    </View>
  );
}
