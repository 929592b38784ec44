import type { ReactNode } from 'react';
import { Animated, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppearance } from '../../baseComponents/animation/useAppearance';
import { Layer } from '../../baseComponents/layer/Layer';
import { colorTokens } from '../../baseComponents/v4.5/tokens';

interface CoverPageProps {
  isShown: boolean;
  level: number;
  refreshControl?: ScrollViewProps['refreshControl'];
  children: ReactNode;
}

/** Covers the whole app for as long as it has to. Zooms in, and out again. */
export function CoverPage({ isShown, level, refreshControl, children }: CoverPageProps) {
  const insets = useSafeAreaInsets();
  const { progress, isDrawn } = useAppearance(isShown);
  if (!isDrawn) return null;
  return (
    <Layer level={level} modal={isShown}>
      <Animated.View style={[styles.page, { opacity: progress, transform: [{ scale: progress }] }]}>
        <ScrollView
          refreshControl={refreshControl}
          contentContainerStyle={[styles.content, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
        >
          {children}
        </ScrollView>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorTokens.colorBackgroundPrimary },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
});
