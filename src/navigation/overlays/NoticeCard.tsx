import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { Layer } from '../../baseComponents/layer/Layer';
import { useTheme } from '../../baseComponents/theme';

interface NoticeCardProps {
  level: number;
  /** Names the notice for screen readers. */
  label: string;
  /** A press anywhere, the back button and Escape. Without it the notice ends by itself. */
  onClose?: () => void;
  children: ReactNode;
}

/** Holds the dimmed app, and tells something in its middle. */
export function NoticeCard({ level, label, onClose, children }: NoticeCardProps) {
  const { colors } = useTheme();
  return (
    <Layer level={level} modal onClose={onClose}>
      <FadeIn duration={500} style={[styles.layer, { backgroundColor: colors.transparent1 }]}>
        <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.surface}>
          <View
            role="alertdialog"
            aria-modal
            aria-label={label}
            style={[styles.card, { backgroundColor: colors.neutral, borderColor: colors.gray20 }]}
          >
            {children}
          </View>
        </Pressable>
      </FadeIn>
    </Layer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  surface: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, cursor: 'auto' },
  card: { width: 320, maxWidth: '100%', borderWidth: 1, borderRadius: 6, overflow: 'hidden' },
});
