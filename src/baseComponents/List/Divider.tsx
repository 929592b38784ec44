import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTheme } from '../theme';

interface DividerProps {
  /** True stands upright, between the items of a row. */
  horizontal?: boolean;
  size?: number;
  margin?: number;
  color?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export function Divider({
  horizontal = false,
  size = 1,
  margin = 0,
  color,
  testID = 'divider',
  style,
}: DividerProps) {
  const { colors } = useTheme();
  const line = horizontal
    ? { width: size, marginVertical: margin }
    : { height: size, marginHorizontal: margin };
  return (
    <View
      testID={testID}
      style={[{ alignSelf: 'stretch', backgroundColor: color ?? colors.neutral5 }, line, style]}
    />
  );
}
