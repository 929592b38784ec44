import { Pressable, StyleSheet } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';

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
      <TextComponentV45.BodyMMedium color={isDanger ? '#B3140F' : undefined}>
        {label}
      </TextComponentV45.BodyMMedium>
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
});
