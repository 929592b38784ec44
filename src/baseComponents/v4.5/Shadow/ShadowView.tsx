import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { own } from '../../../utils/own';
import { shadowStyle } from '../../shadow';
import { type Shadow, shadowTokens } from '../tokens';
import { type Classes, mix } from '../tw';

export interface ShadowViewProps extends ViewProps {
  variant?: keyof typeof shadowTokens;
  className?: Classes;
  children?: ReactNode;
}

/** A view with a shadow of the tokens; several shadows of one name lie on one view. */
export function ShadowView({ variant = 'none', className, style, children, ...rest }: ShadowViewProps) {
  const shadow = own<Shadow | Shadow[]>(shadowTokens, variant);
  const look = [{ backgroundColor: 'white' }, mix(className, style), shadow && shadowStyle(shadow)];
  return (
    <View {...rest} style={look as StyleProp<ViewStyle>}>
      {children}
    </View>
  );
}
