import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  children?: React.ReactNode;
  /** How much a press lets through. */
  activeOpacity?: number;
  /** The colour that a press shows. */
  underlayColor?: string;
}

/** Fades while it is pressed. */
export const TouchableFade = ({ activeOpacity = 0.2, underlayColor: _, style, ...rest }: TouchableProps) => (
  <Pressable
    role="button"
    {...rest}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);

/** Shows a colour over its content while it is pressed. */
export const TouchableShade = ({
  activeOpacity: _,
  underlayColor = 'rgba(5, 5, 5, 0.10)',
  style,
  children,
  ...rest
}: TouchableProps) => (
  <Pressable role="button" {...rest} style={[styles.clipped, style]}>
    {({ pressed }) => (
      <>
        {children}
        {pressed && <View style={[styles.shade, { backgroundColor: underlayColor }]} />}
      </>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
