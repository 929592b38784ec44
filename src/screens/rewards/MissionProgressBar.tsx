import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';

interface ProgressProps {
  progress?: number;
  progressGoal?: number;
}

/** How much of a goal is reached, from 0 to 1. */
export const shareOf = ({ progress = 0, progressGoal = 1 }: ProgressProps) => {
  const share = progress / progressGoal;
  return Number.isFinite(share) ? Math.min(Math.max(share, 0), 1) : 0;
};

export const MissionProgressBar = ({ name, ...props }: ProgressProps & { name: string }) =>
  props.progressGoal ? (
    <View
      role="progressbar"
      aria-label={name}
      aria-valuemin={0}
      aria-valuemax={props.progressGoal}
      aria-valuenow={props.progress ?? 0}
      style={[tw('rounded-lg bg-neutral-5'), { height: 4, width: '100%' }]}
    >
      <View style={[tw('rounded-lg bg-green-50'), { height: 4, width: `${shareOf(props) * 100}%` }]} />
    </View>
  ) : null;
