import { View } from 'react-native';

import type { MissionRecord } from '../../api/rewardApi';
import { Icon } from '../../baseComponents/Icon/Icon';
import { colorPalette } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useIsClaimed, useIsClaiming } from '../../store/rewardStore';
import { ClaimButton } from './ClaimButton';
import { Medal } from './Medal';

export const itemWidth = 60;

interface WeeklyMissionProps {
  data: MissionRecord;
  onPress: (mission: MissionRecord) => void;
}

/** One milestone of the week: a box that points down at its place on the track. */
export function WeeklyMission({ data, onPress }: WeeklyMissionProps) {
  const isClaimed = useIsClaimed(data);
  const isClaiming = useIsClaiming(data.key);
  const { point, isCompleted = false } = data;
  return (
    <View testID={`reward.${data.key}`} style={[tw('items-center'), { width: itemWidth, marginTop: 24 }]}>
      <View
        style={[
          tw('items-center justify-between rounded-md bg-gray-5 pb-tiny'),
          { width: itemWidth, height: 62 },
        ]}
      >
        <View style={{ marginTop: -16 }}>
          <Medal point={point} isGrey={!isCompleted} />
        </View>
        {isClaimed ? (
          <Icon icon="CircleCheckSolid" size={16} tintColor={colorPalette.green[50]} />
        ) : (
          <ClaimButton
            isSmall
            disabled={!isCompleted || isClaiming}
            onPress={isCompleted ? () => onPress(data) : undefined}
          />
        )}
      </View>
      <View style={triangle} />
    </View>
  );
}

const triangle = {
  width: 0,
  height: 0,
  borderLeftWidth: 10,
  borderRightWidth: 10,
  borderTopWidth: 6,
  borderLeftColor: 'transparent',
  borderRightColor: 'transparent',
  borderTopColor: colorPalette.gray[5],
};
