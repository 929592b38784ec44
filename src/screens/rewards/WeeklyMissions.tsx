import { ScrollView, View } from 'react-native';

import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { nextReset } from '../../store/rewardPeriod';
import { useRewardStore } from '../../store/rewardStore';
import { formatDate } from '../../utils/formatDate';
import { copyMyLink } from './copyMyLink';
import { MissionsName, MissionsProgress } from './MissionsProgress';
import { SectionTitle } from './SectionTitle';
import { WeeklyMission } from './WeeklyMission';

/** The one mission of the week, with its milestones on a track. */
export function WeeklyMissions() {
  const t = useT();
  const week = useRewardStore((state) => state.weeklyMissions);
  const { claimMission } = useRewardStore((state) => state.actions);
  const milestones = week?.subMissions ?? [];
  if (!week || !milestones.length) return null;
  const reset = nextReset('WEEKLY');
  const note = t('user:reward.weekly_missions.text_reset_on', {
    time: formatDate(reset, 'HH:mm'),
    day: formatDate(reset, 'dddd'),
  });
  return (
    <View style={tw('px-large gap-small')}>
      <SectionTitle title="user:reward:weekly_missions:title" note={note} />
      <View style={tw('rounded-md bg-neutral-1 pb-base')}>
        <View style={tw('items-start gap-tiny px-base pt-base')}>
          <TextComponentV45.BodyMSemiBold>{week.name ?? ''}</TextComponentV45.BodyMSemiBold>
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {week.description ?? ''}
          </TextComponentV45.BodySRegular>
          <ButtonComponentV45
            variant="secondary"
            type="ghost"
            useI18n
            isEffect
            className="mt-tiny"
            onPress={copyMyLink}
          >
            user:reward:weekly_missions:text_copy_invite_link
          </ButtonComponentV45>
        </View>
        {/* Keys reach it also while no milestone can be pressed. */}
        <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false}>
          <View>
            <View style={tw('flex-row justify-between px-base')}>
              {milestones.map((milestone, place) => (
                <WeeklyMission
                  key={milestone.id}
                  data={milestone}
                  onPress={() => void claimMission(milestone, place + 1)}
                />
              ))}
            </View>
            <MissionsProgress data={milestones} />
            <MissionsName data={milestones} />
          </View>
        </ScrollView>
      </View>
    </View>
  );
}
