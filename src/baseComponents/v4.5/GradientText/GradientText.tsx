import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentType, ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

import { brandGradient } from './brandGradient';

// Its types predate this version of React.
const Mask = MaskedView as unknown as ComponentType<{
  maskElement: ReactNode;
  style: ViewStyle;
  children: ReactNode;
}>;

/** Paints a text with the brand's gradient. The second copy gives the gradient its size. */
export const GradientText = ({ children, hidden }: { children: ReactNode; hidden: ReactNode }) => (
  <Mask maskElement={children} style={{ flexShrink: 1 }}>
    <LinearGradient {...brandGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }}>
      {hidden}
    </LinearGradient>
  </Mask>
);
