import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { DotBadge } from '../../baseComponents/v4.5/Badge/DotBadge/DotBadge';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useRewardStore } from '../../store/rewardStore';

function Count({ label, completed, total }: { label: TextKey; completed: number; total: number }) {
  const t = useT();
  return (
    <View style={tw('flex-row items-center gap-tiny')}>
      <Image source={imageRegistry.img_dot_primary} style={{ width: 11, height: 11 }} />
      <TextComponentV45.BodySRegular>
        {t(label) + (total ? ` (${completed}/${total})` : '')}
      </TextComponentV45.BodySRegular>
    </View>
  );
}

/** How far the missions of the day and the week are. Until that is known the card holds its place. */
export function MissionShortcut() {
  const store = useRewardStore();
  if (store.isKnown && !store.dailyMissionTotal) return null;
  return (
    <TouchableFade
      testID="menu.missions"
      activeOpacity={1}
      onPress={() => rootNavigation.navigate('user-reward')}
      style={tw('flex-row items-center gap-base rounded-lg bg-colorBackgroundPrimary p-large')}
    >
      <Image source={imageRegistry.img_medal} contentFit="contain" style={{ width: 48, height: 48 }} />
      <View style={tw('flex-1 gap-tiny')}>
        <TextComponentV45.BodyMSemiBold useI18n>
          user:reward:mission_shortcut:title
        </TextComponentV45.BodyMSemiBold>
        <View style={tw('flex-row flex-wrap gap-x-large gap-y-tiny')}>
          <Count
            label="user:reward.mission_shortcut.daily"
            completed={store.dailyMissionCompleted}
            total={store.dailyMissionTotal}
          />
          <Count
            label="user:reward.mission_shortcut.weekly"
            completed={store.weeklyMissionCompleted}
            total={store.weeklyMissionTotal}
          />
        </View>
      </View>
      {!store.isAccomplished && (
        <View style={tw('absolute top-small right-small')}>
          <DotBadge type="danger" />
        </View>
      )}
    </TouchableFade>
  );
}
