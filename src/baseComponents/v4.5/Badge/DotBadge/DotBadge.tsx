import { View } from 'react-native';

import { colorTokens } from '../../tokens';
import { type Classes, tw } from '../../tw';

export interface DotBadgeProps {
  type?: 'secondary' | 'danger';
  showBorder?: boolean;
  className?: Classes;
}

/** A dot that marks something new. */
export const DotBadge = ({ type = 'secondary', showBorder = false, className }: DotBadgeProps) => (
  <View
    style={[
      {
        backgroundColor:
          type === 'secondary' ? colorTokens.colorNotificationBlue : colorTokens.colorNotificationDestructive,
      },
      tw('size-small rounded-pill', showBorder && 'border border-colorBorderBg', className),
    ]}
  />
);
