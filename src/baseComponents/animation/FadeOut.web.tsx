import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface FadeOutProps {
  isLeaving: boolean;
  duration: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

const leaving = (duration: number) =>
  ({
    animationKeyframes: { to: { opacity: 0, transform: 'translateY(24px)' } },
    animationDuration: `${duration}ms`,
    animationFillMode: 'forwards',
  }) as ViewStyle;

/** Lets its content go downwards: the browser does it by itself. Who shows it takes it away afterwards. */
export const FadeOut = ({ isLeaving, duration, style, testID, children }: FadeOutProps) => (
  <View testID={testID} style={[style, isLeaving && leaving(duration)]}>
    {children}
  </View>
);
