import { View } from 'react-native';

import type { MissionRecord } from '../../api/rewardApi';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useIsClaimed, useIsClaiming } from '../../store/rewardStore';
import { ClaimButton } from './ClaimButton';
import { Claimed } from './Claimed';
import { Medal } from './Medal';
import { MissionProgressBar } from './MissionProgressBar';

interface DailyMissionProps {
  data: MissionRecord;
  onPress: (mission: MissionRecord) => void;
}

export function DailyMission({ data, onPress }: DailyMissionProps) {
  const isClaimed = useIsClaimed(data);
  const isClaiming = useIsClaiming(data.key);
  const { name = '', description = '', progress = 0, progressGoal = 0 } = data;
  const button = { disabled: isClaiming, onPress: () => onPress(data) };
  return (
    <View testID={`reward.${data.key}`} style={tw('rounded-md bg-neutral-1 p-small gap-tiny')}>
      <View style={tw('flex-row items-center gap-small')}>
        <Medal point={data.point} />
        <View style={tw('flex-1')}>
          <TextComponentV45.BodyMSemiBold>{name}</TextComponentV45.BodyMSemiBold>
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {`${description} (${progress}/${progressGoal})`}
          </TextComponentV45.BodySRegular>
        </View>
        {isClaimed && <Claimed />}
        {!isClaimed && !data.isCompleted && (
          <ButtonComponentV45 {...button} variant="secondary" type="ghost" useI18n isEffect>
            user:reward:text_go
          </ButtonComponentV45>
        )}
        {!isClaimed && data.isCompleted && <ClaimButton {...button} />}
      </View>
      <MissionProgressBar name={name} progress={progress} progressGoal={progressGoal} />
    </View>
  );
}
