import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface FadeInProps {
  duration: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Lets its content appear slowly: the browser does it by itself. */
export const FadeIn = ({ duration, style, children }: FadeInProps) => (
  <View
    style={[
      style,
      {
        animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
        animationDuration: `${duration}ms`,
      } as ViewStyle,
    ]}
  >
    {children}
  </View>
);
