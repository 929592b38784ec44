import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { Spinning } from '../animation/Spinning';
import { useTheme } from '../theme';

interface CircleSpinnerProps {
  size?: number;
  /** Colours three quarters of the ring, not one. */
  isThreeQuarters?: boolean;
  activeColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A ring that turns for as long as something takes. */
export function CircleSpinner({
  size = 24,
  isThreeQuarters = false,
  activeColor = '#6F32BB',
  style,
}: CircleSpinnerProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  const rest = isThreeQuarters ? activeColor : colors.gray5;
  return (
    <View
      testID="circle_spinner"
      role="progressbar"
      aria-label={spoken('loading')}
      style={[styles.container, style]}
    >
      <Spinning duration={1000}>
        <View
          style={[
            styles.ring,
            {
              width: size,
              height: size,
              borderTopColor: colors.gray5,
              borderLeftColor: activeColor,
              borderRightColor: rest,
              borderBottomColor: rest,
            },
          ]}
        />
      </Spinning>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { borderRadius: 9999, borderWidth: 2 },
});
