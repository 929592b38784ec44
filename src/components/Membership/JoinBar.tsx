import { StyleSheet, View } from 'react-native';

import { Button } from '../../baseComponents/Button/Button';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { shadowStyle } from '../../baseComponents/shadow';
import { useTheme } from '../../baseComponents/theme';
import { useJoinsOnTheWay } from '../../store/groups/joinsOnTheWay';

interface JoinBarProps {
  /** The button is busy while the joining of this group waits for an answer. */
  groupId: string;
  /** A key of the texts. */
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/** The way on, at the lower edge. */
export function JoinBar({ groupId, label, disabled, onPress }: JoinBarProps) {
  const { colors, elevations } = useTheme();
  const isOnTheWay = useJoinsOnTheWay((state) => state.groupIds[groupId]);
  return (
    <View style={[styles.bar, { backgroundColor: colors.neutral }, shadowStyle(elevations.e4)]}>
      <Button.Primary useI18n size="large" disabled={disabled} loading={isOnTheWay} onPress={onPress}>
        {label}
      </Button.Primary>
      <KeyboardSpacer />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { paddingHorizontal: 16, paddingVertical: 12 } });
