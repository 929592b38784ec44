import { View, type ViewProps } from 'react-native';

import { Freeze } from '../../platform/freeze';
import { useTheme } from '../theme';
import type { Classes } from '../v4.5/tw';

interface ScreenWrapperProps extends ViewProps {
  backgroundColor?: string;
  isFullView?: boolean;
  /** Keeps what is drawn as it is, until it turns false. */
  shouldSuspendRendering?: boolean;
  /** Taken and not applied. */
  className?: Classes;
}

/** The outermost view of the first generation's screens. */
export function ScreenWrapper({
  backgroundColor,
  isFullView = false,
  shouldSuspendRendering = false,
  className: _,
  style,
  ...rest
}: ScreenWrapperProps) {
  const { colors } = useTheme();
  return (
    <Freeze freeze={shouldSuspendRendering}>
      <View
        {...rest}
        style={[{ backgroundColor: backgroundColor ?? colors.white }, isFullView && { flex: 1 }, style]}
      />
    </Freeze>
  );
}
