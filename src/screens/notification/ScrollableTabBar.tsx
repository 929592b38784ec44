import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';

import { isStill } from '../../baseComponents/animation/isStill';
import { Coverable } from '../communities/CoverLayer';
import { FilterComponent } from './FilterComponent';

/** Milliseconds that the pages take to their place. */
const slide = 250;

interface ScrollableTabBarProps {
  data: readonly { id: number; text: string }[];
  activeIndex: number;
  onChangeTab: (index: number) => void;
  renderPage: (index: number) => ReactNode;
}

/** Pages side by side below their names. Only a press on a name moves them. */
export function ScrollableTabBar({ data, activeIndex, onChangeTab, renderPage }: ScrollableTabBarProps) {
  const [width, setWidth] = useState(0);
  // A page that nobody has opened costs nothing.
  const [opened, setOpened] = useState([activeIndex]);
  if (!opened.includes(activeIndex)) setOpened([...opened, activeIndex]);
  // Phones move the pages by themselves, but can't change the width of the pill on the way.
  const [position] = useState(() => new Animated.Value(activeIndex));
  const [pill] = useState(() => new Animated.Value(activeIndex));
  // A page that is left stops its animations where they are. This effect runs again when it is shown again.
  useLayoutEffect(() => {
    const move = { toValue: activeIndex, duration: isStill() ? 0 : slide };
    Animated.parallel([
      Animated.timing(position, { ...move, useNativeDriver: Platform.OS !== 'web' }),
      Animated.timing(pill, { ...move, useNativeDriver: false }),
    ]).start();
  }, [activeIndex, position, pill]);
  return (
    <>
      <FilterComponent data={data} activeIndex={activeIndex} position={pill} onPress={onChangeTab} />
      <View style={styles.window} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <Animated.View
          style={[
            styles.pages,
            // As wide as all of them: Android scrolls nothing that lies outside its parent.
            width > 0 && { width: width * data.length },
            { transform: [{ translateX: Animated.multiply(position, -width) }] },
          ]}
        >
          {data.map(({ id }, index) => (
            <View key={id} style={[styles.page, { left: index * width }, width > 0 && { width }]}>
              {opened.includes(index) && (
                <Coverable isCovered={index !== activeIndex}>{renderPage(index)}</Coverable>
              )}
            </View>
          ))}
        </Animated.View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1 },
  page: { position: 'absolute', top: 0, bottom: 0, width: '100%' },
});
