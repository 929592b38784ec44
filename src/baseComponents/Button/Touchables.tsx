import {
  Platform,
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
  /** How much a press lets through. */
  activeOpacity?: number;
  /** The colour that a press shows. */
  underlayColor?: string;
}

/** `hovered` is there in browsers only, and only under a mouse. */
type PressState = PressableStateCallbackType & { hovered?: boolean };

/** Pixels by which a control of this height answers beyond its edges, so that a finger hits it. */
export const reachOf = (height: number) => Math.max(0, (44 - height) / 2);

/** Browsers know no `hitSlop`: the page's own styles draw this distance around the control. */
function reachInBrowser(hitSlop: TouchableProps['hitSlop']) {
  if (Platform.OS !== 'web' || !hitSlop) return undefined;
  const slop = typeof hitSlop === 'number' ? undefined : hitSlop;
  const sides = [slop?.top, slop?.right, slop?.bottom, slop?.left];
  const distances = sides.map((side) => `${-(slop ? (side ?? 0) : Number(hitSlop))}px`);
  return { '--reach': distances.join(' ') } as ViewStyle;
}

/** What lets a control answer beyond its edges, on phones and in browsers: properties, and a part of its style. */
export function reachBeyond(hitSlop: TouchableProps['hitSlop']) {
  const reach = reachInBrowser(hitSlop);
  return [{ hitSlop, ...(reach && ({ dataSet: { reach: 'far' } } as object)) }, reach] as const;
}

/** Fades while it is pressed. */
export function TouchableFade({
  activeOpacity = 0.2,
  underlayColor: _,
  style,
  hitSlop,
  ...rest
}: TouchableProps) {
  const [far, reach] = reachBeyond(hitSlop);
  return (
    <Pressable
      role="button"
      {...rest}
      {...far}
      style={({ pressed }) => [style, reach, pressed && { opacity: activeOpacity }]}
    />
  );
}

/** Shows a colour over its content while it is pressed, and a breath of it under a mouse. */
export const TouchableShade = ({
  activeOpacity: _,
  underlayColor = 'rgba(5, 5, 5, 0.10)',
  style,
  children,
  hitSlop,
  ...rest
}: TouchableProps) => {
  const [far, reach] = reachBeyond(hitSlop);
  return (
    <Pressable
      role="button"
      {...rest}
      {...far}
      // What answers beyond its edges can't be cut off at them.
      style={[reach ?? styles.clipped, style]}
    >
      {(state: PressState) => (
        <>
          {typeof children === 'function' ? children(state) : children}
          {(state.pressed || state.hovered) && (
            <View
              style={[
                styles.shade,
                reach && inheritsCorners,
                { backgroundColor: underlayColor, opacity: state.pressed ? 1 : 0.5 },
              ]}
            />
          )}
        </>
      )}
    </Pressable>
  );
};

const inheritsCorners = { borderRadius: 'inherit' } as object;

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
