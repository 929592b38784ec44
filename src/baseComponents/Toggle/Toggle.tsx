import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { reachOf, TouchableFade } from '../Button/Touchables';
import { CircleSpinner } from '../Spinner/CircleSpinner';
import { useTheme } from '../theme';

const tracks = { small: { width: 40, height: 20 }, medium: { width: 44, height: 24 } };
/** How much higher than its track the knob is. */
const overhang = 4;

export interface ToggleProps {
  isChecked?: boolean;
  /** Shows its caller's value and no other. */
  disableBuiltInState?: boolean;
  disabled?: boolean;
  size?: keyof typeof tracks;
  loading?: boolean;
  onValueChanged?: (isOn: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  'aria-label'?: string;
}

/** The first generation's switch. It can be turned offline too. */
export function Toggle({
  isChecked = false,
  disableBuiltInState = false,
  disabled = false,
  size = 'small',
  loading = false,
  onValueChanged,
  style,
  testID,
  'aria-label': ariaLabel,
}: ToggleProps) {
  const { colors } = useTheme();
  const [own, setOwn] = useState({ given: isChecked, isOn: isChecked });
  if (own.given !== isChecked) setOwn({ given: isChecked, isOn: isChecked });
  const isOn = disableBuiltInState ? isChecked : own.isOn;

  const track = tracks[size];
  const knob = track.height + overhang;
  const [on, off] = disabled ? [colors.blue20, colors.gray5] : [colors.blue50, colors.gray20];
  return (
    <TouchableFade
      testID={testID}
      role="switch"
      aria-checked={isOn}
      aria-busy={loading}
      aria-label={ariaLabel}
      disabled={disabled || loading}
      hitSlop={reachOf(track.height)}
      onPress={() => {
        setOwn({ given: isChecked, isOn: !own.isOn });
        onValueChanged?.(!isOn);
      }}
      style={style}
    >
      {loading ? (
        <View style={{ width: knob, height: knob }}>
          <CircleSpinner size={knob} />
        </View>
      ) : (
        <View
          testID="toggle.view"
          style={[
            styles.track,
            track,
            { backgroundColor: isOn ? on : off, alignItems: isOn ? 'flex-end' : 'flex-start' },
          ]}
        >
          <View style={[styles.knob, { width: knob, height: knob, borderColor: colors.gray1 }]} />
        </View>
      )}
    </TouchableFade>
  );
}

const styles = StyleSheet.create({
  track: { borderRadius: 100, justifyContent: 'center', marginVertical: overhang / 2 },
  knob: {
    borderRadius: 9999,
    borderWidth: 1,
    backgroundColor: 'white',
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)', // or else it is lost on a white page
  },
});
