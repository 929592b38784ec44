import { View } from 'react-native';

import type { MissionRecord } from '../../api/rewardApi';
import { columnWidth } from '../../baseComponents/dimension';
import { boxedTextScale } from '../../baseComponents/typography';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { shareOf } from './MissionProgressBar';
import { itemWidth } from './WeeklyMission';

/** Beside the section, and beside its items. */
const sides = 2 * 16 + 2 * 12;
/** From the edge of the track to the middle of the first item. */
const lead = itemWidth / 2 + 12;

/** From the middle of one item to the next: a third of them is always in sight. */
export const getDistanceBetweenItem = () => (columnWidth - sides) / 3;

interface TrackProps {
  data?: readonly MissionRecord[];
}

/** The line below the milestones. What leads up to one fills with its own progress. */
export function MissionsProgress({ data }: TrackProps) {
  if (!data?.length) return null;
  const width = getDistanceBetweenItem() - 2;
  return (
    <View style={[tw('flex-row py-tiny'), { paddingLeft: lead, paddingRight: lead }]}>
      {data.slice(1).map((milestone) => (
        <View
          key={milestone.id}
          style={[tw('rounded-md bg-neutral-5'), { width, height: 4, marginHorizontal: 1 }]}
        >
          <View style={[tw('rounded-md bg-green-50'), { width: width * shareOf(milestone), height: 4 }]} />
        </View>
      ))}
    </View>
  );
}

export const MissionsName = ({ data }: TrackProps) =>
  data?.length ? (
    <View style={tw('flex-row justify-between px-base')}>
      {data.map(({ id, name = '' }) => (
        <TextComponentV45.BodySMedium
          key={id}
          maxFontSizeMultiplier={boxedTextScale}
          color={colorTokens.colorTextSubtitle}
          className="text-center"
          style={{ width: itemWidth }}
        >
          {name}
        </TextComponentV45.BodySMedium>
      ))}
    </View>
  ) : null;
