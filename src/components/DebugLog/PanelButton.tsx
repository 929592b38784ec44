import { Pressable, StyleSheet, Text } from 'react-native';

interface PanelButtonProps {
  label: string;
  onPress: () => void;
  isDanger?: boolean;
}

/** Works offline too, unlike the app's own buttons: that is when the log is needed. */
export function PanelButton({ label, onPress, isDanger }: PanelButtonProps) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      hitSlop={6}
      style={({ pressed }) => [styles.button, isDanger && styles.danger, pressed && styles.pressed]}
    >
      <Text style={[styles.label, isDanger && styles.dangerLabel]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 36,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#E9EAEE',
  },
  danger: { backgroundColor: '#FDE7E7' },
  pressed: { opacity: 0.6 },
  label: { fontSize: 14, fontWeight: '600', color: '#3C3F45' },
  dangerLabel: { color: '#B3140F' },
});
