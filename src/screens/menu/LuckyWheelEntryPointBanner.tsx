import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { FeatureFlag } from '../../config/featureFlags';
import { useSpoken } from '../../locales/spoken';
import { rootNavigation } from '../../navigation/navigation';
import { useFeatureIsOn } from '../../store/featureFlags';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { TrackingEventAirdropCampaign } from '../../utils/tracking/events';
import { AirdropCampaignClickedPosition } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';

/** Leads to the lucky wheel while its campaign runs. */
export function LuckyWheelEntryPointBanner() {
  const isOn = useFeatureIsOn(FeatureFlag.AIRDROP_CAMPAIGN_ENTRY_POINT);
  const userId = useUserIdAuth();
  const spoken = useSpoken();
  if (!isOn) return null;
  const open = () => {
    rootNavigation.navigate('lucky-wheel-webview');
    if (!userId) return;
    trackEvent({
      event: TrackingEventAirdropCampaign.ClickedEntryPoint,
      properties: { userId, position: AirdropCampaignClickedPosition.BANNER_APP },
    });
  };
  return (
    <TouchableFade
      testID="menu.lucky_wheel"
      aria-label={spoken('luckyWheel')}
      activeOpacity={0.5}
      onPress={open}
    >
      <Image
        source={imageRegistry.lucky_wheel_banner}
        contentFit="fill"
        style={{ width: '100%', aspectRatio: 343 / 96 }}
      />
    </TouchableFade>
  );
}
