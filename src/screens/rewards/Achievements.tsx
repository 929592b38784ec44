import { ScrollView, View } from 'react-native';

import type { MissionRecord } from '../../api/rewardApi';
import { tw } from '../../baseComponents/v4.5/tw';
import { useCoverHeader } from '../../components/User/useCoverHeader';
import { MISSION_KEY } from '../../config/sharedConstants/mission';
import { useModalStore } from '../../store/modalStore';
import { getCommunityReferralLink, onCopy } from '../../store/referralLinks';
import { useRewardStore } from '../../store/rewardStore';
import { trackingReward } from '../../store/trackingReward';
import { TrackingEvent } from '../../utils/tracking/events';
import { AchievementDetail, type AchievementWays } from './AchievementDetail';
import { achievementImagesOf } from './achievementImages';
import { AchivementItem } from './AchivementItem';
import { copyMyLinkForMission } from './copyMyLink';
import { SectionTitle } from './SectionTitle';

interface AchievementsProps {
  /** The profile that gets the pictures of the set-up. */
  id?: string;
  /** Called when one of these pictures was saved. */
  uploadCallback: () => void;
}

const { PERSONAL_REF } = MISSION_KEY;

export function Achievements({ id, uploadCallback }: AchievementsProps) {
  const missions = useRewardStore((state) => state.achievementMissions);
  const { claimMission } = useRewardStore((state) => state.actions);
  const { onEditAvatar, onEditCover } = useCoverHeader({ id, uploadCallback });

  const open = (mission: MissionRecord) => {
    const ways: Record<string, AchievementWays | undefined> = {
      [MISSION_KEY.ALL_SET_UP]: { onEditAvatar, onEditCover },
      ...Object.fromEntries(
        Object.values(PERSONAL_REF).map((key) => [key, { onOpenInviteFriend: copyMyLinkForMission }]),
      ),
      [MISSION_KEY.COMMUNITY_FOUNDING_LEADER]: {},
      [MISSION_KEY.COMMUNITY_TRAILBLAZER]: {
        onOpenInviteFriend: (code) => void onCopy(getCommunityReferralLink(code)),
      },
    };
    const known = ways[mission.key];
    if (known) {
      useModalStore.getState().actions.showModal({
        isOpen: true,
        useAppBottomSheet: true,
        ContentComponent: (
          <AchievementDetail data={mission} imgHeader={achievementImagesOf(mission.key).header} {...known} />
        ),
      });
    }
    trackingReward(TrackingEvent.ACHIEVEMENT_VIEWED, { achievement: mission.key });
  };

  return (
    <View style={tw('pt-extraLarge gap-small')}>
      <View style={tw('px-large')}>
        <SectionTitle title="user:reward:achievements" />
      </View>
      {missions.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={tw('gap-small px-large')}
        >
          {missions.map((mission) => (
            <AchivementItem
              key={mission.id}
              data={mission}
              onClaim={() => void claimMission(mission)}
              onOpen={open}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}
