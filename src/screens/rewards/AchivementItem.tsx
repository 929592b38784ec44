import { View } from 'react-native';

import type { MissionRecord } from '../../api/rewardApi';
import { columnWidth } from '../../baseComponents/dimension';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextBadge } from '../../baseComponents/v4.5/Badge/TextBadge/TextBadge';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useIsClaimed, useIsClaiming } from '../../store/rewardStore';
import { achievementImagesOf } from './achievementImages';
import { ClaimButton } from './ClaimButton';
import { Claimed } from './Claimed';
import { Medal } from './Medal';
import { MissionProgressBar } from './MissionProgressBar';
import { useAchievementProgress } from './useAchievementProgress';

const width = (columnWidth * 22) / 39;
const pictureSide = 100;

interface AchivementItemProps {
  data: MissionRecord;
  onClaim: (mission: MissionRecord) => void;
  onOpen: (mission: MissionRecord) => void;
}

export function AchivementItem({ data, onClaim, onOpen }: AchivementItemProps) {
  const { name = '', description = '', point, isLocked, isCompleted, locked } = data;
  const isClaimed = useIsClaimed(data);
  const isClaiming = useIsClaiming(data.key);
  const figures = useAchievementProgress(data);
  const canClaim = Boolean(isCompleted) && !isClaimed;
  return (
    <View
      testID={`reward.${data.key}`}
      style={[tw('justify-between rounded-md bg-neutral-1 p-base gap-small'), { width }]}
    >
      <View style={tw('items-center gap-tiny')}>
        <View style={[tw('rounded-md overflow-hidden'), { width: pictureSide, height: pictureSide }]}>
          <Image
            source={achievementImagesOf(data.key).card}
            style={{ width: pictureSide, height: pictureSide }}
          />
          {locked && (
            <View style={[tw('absolute inset-0 items-center justify-center'), dimmed]}>
              <Icon icon="iconLockAchivement" size={24} />
            </View>
          )}
        </View>
        <TextComponentV45.BodyMSemiBold className="text-center">{name}</TextComponentV45.BodyMSemiBold>
        <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle} className="text-center">
          {`${description} (${figures.progress}/${figures.progressGoal})`}
        </TextComponentV45.BodySRegular>
      </View>
      <View style={tw('gap-small')}>
        <MissionProgressBar name={name} {...figures} />
        <View style={[tw('flex-row items-center justify-between'), { minHeight: 35 }]}>
          {isLocked ? (
            <Image source={imageRegistry.img_medal_locked} style={{ width: 28, height: 28 }} />
          ) : isCompleted && isClaimed ? (
            <Claimed />
          ) : (
            <Medal point={point} />
          )}
          {isLocked && <TextBadge useI18n text="common:text_upcoming" />}
          {!isLocked && canClaim && <ClaimButton disabled={isClaiming} onPress={() => onClaim(data)} />}
          {!isLocked && !canClaim && (
            <ButtonComponentV45
              variant="secondary"
              type="ghost"
              useI18n
              isEffect
              disabled={isClaiming}
              onPress={() => onOpen(data)}
            >
              user:reward:text_detail
            </ButtonComponentV45>
          )}
        </View>
      </View>
    </View>
  );
}

const dimmed = { backgroundColor: 'rgba(0, 0, 0, 0.5)' };
