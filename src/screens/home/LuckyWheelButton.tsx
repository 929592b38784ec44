import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { reachOf, TouchableFade } from '../../baseComponents/Button/Touchables';
import { maxColumnWidth } from '../../baseComponents/dimension';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { dimension } from '../../baseComponents/theme';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { TrackingEventAirdropCampaign } from '../../utils/tracking/events';
import { AirdropCampaignClickedPosition } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { FAB } from './FAB';

const spacing = 16;
const title = 'Chơi ngay!';

/** Leads to the lucky wheel of a campaign. It can be moved out of the way, and closed until the next start. */
export function LuckyWheelButton({ size = 72 }: { size?: number }) {
  const t = useT();
  const userId = useUserIdAuth();
  const window = useWindowDimensions();
  const { height } = window;
  const width = Math.min(window.width, maxColumnWidth);
  const insets = useSafeAreaInsets();
  const [isHidden, setHidden] = useState(false);
  if (isHidden) return null;

  const band = {
    minX: spacing + insets.left,
    maxX: width - size - spacing - insets.right,
    minY: dimension.homeHeaderHeight + spacing + insets.top,
    maxY: height - AppConfig.tabBarHeight - size - spacing - insets.bottom,
  };
  const open = () => {
    rootNavigation.navigate('lucky-wheel-webview');
    if (!userId) return;
    trackEvent({
      event: TrackingEventAirdropCampaign.ClickedEntryPoint,
      properties: { userid: userId, Position: AirdropCampaignClickedPosition.FLOATING_BUTTON },
    });
  };
  return (
    // In a window of another width it begins anew: its place may lie outside.
    <FAB key={width} {...band} initPosition={{ x: band.maxX, y: (height - size) / 2 }}>
      <TouchableFade testID="lucky_wheel" aria-label={title} activeOpacity={0.8} onPress={open}>
        <Image source={imageRegistry.lucky_wheel} style={{ width: size, height: size }} />
        <View style={tw('absolute bottom-0 self-center rounded-pill px-small bg-colorButtonBrandPrimary')}>
          <TextComponentV45 variant="bodyXSBold" color="white" style={{ lineHeight: 18 }}>
            {title}
          </TextComponentV45>
        </View>
      </TouchableFade>
      <TouchableFade
        aria-label={t('common:btn_close')}
        hitSlop={reachOf(16)}
        onPress={() => setHidden(true)}
        style={tw('absolute top-0 right-0 rounded-pill border border-colorBorder bg-colorBackgroundPrimary')}
      >
        <Icon icon="iconCloseV45" size={14} />
      </TouchableFade>
    </FAB>
  );
}
