import { View, type ViewStyle } from 'react-native';

import { useTheme } from '../../baseComponents/theme';

/** Grey, where something will be. */
export function Block(look: ViewStyle) {
  const { colors } = useTheme();
  return <View style={{ height: 12, borderRadius: 4, backgroundColor: colors.neutral5, ...look }} />;
}
