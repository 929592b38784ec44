import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { getReferralLink, onCopy } from '../../../store/referralLinks';
import { useCommonController } from '../../../store/session/commonController';
import { trackingReward } from '../../../store/trackingReward';
import { TrackingEvent } from '../../../utils/tracking/events';
import { TrackingEventCopiedPersonalRefLink } from '../../../utils/tracking/eventValues';

function copy() {
  void onCopy(getReferralLink());
  trackingReward(TrackingEvent.ACHIEVEMENT_VIEWED, { source: TrackingEventCopiedPersonalRefLink.ICON });
}

/** The member's own link, for friends who are to join. */
export function MenuReferralLink() {
  const t = useT();
  const code = useCommonController((state) => state.myProfile.referralCode);
  if (!code) return null;
  return (
    <View style={tw('rounded-lg bg-colorBackgroundPrimary p-large gap-tiny')}>
      <TextComponentV45.BodyMSemiBold useI18n>menu:referral_link:title</TextComponentV45.BodyMSemiBold>
      <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
        menu:referral_link:description
      </TextComponentV45.BodySRegular>
      <View style={tw('flex-row items-center gap-small mt-tiny')}>
        <View
          style={[tw('flex-1 justify-center rounded-base border border-colorBorder px-base'), { height: 40 }]}
        >
          <TextComponentV45.BodyMRegular numberOfLines={1}>{getReferralLink()}</TextComponentV45.BodyMRegular>
        </View>
        <IconButtonComponent.Tertiary
          size="large"
          icon="iconCopy"
          iconSize={24}
          testID="menu.copy_link"
          aria-label={t('common:btn_copy')}
          onPress={copy}
        />
      </View>
    </View>
  );
}
