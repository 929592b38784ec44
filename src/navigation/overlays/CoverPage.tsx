import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colorTokens, duration } from '../../baseComponents/v4.5/tokens';
import { Layer } from '../../baseComponents/layer/Layer';

interface CoverPageProps {
  isShown: boolean;
  level: number;
  refreshControl?: ScrollViewProps['refreshControl'];
  children: ReactNode;
}

/** Covers the whole app for as long as it has to. Zooms in, and out again. */
export function CoverPage({ isShown, level, refreshControl, children }: CoverPageProps) {
  const insets = useSafeAreaInsets();
  const [progress] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isShown);
  if (isShown && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: duration.durationStandard,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !isShown) setIsDrawn(false);
    });
    return () => animation.stop();
  }, [isShown, progress]);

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
