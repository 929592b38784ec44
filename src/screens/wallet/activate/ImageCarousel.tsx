import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, type ScrollView, StyleSheet, View } from 'react-native';

import { isStill } from '../../../baseComponents/animation/isStill';
import { columnWidth } from '../../../baseComponents/dimension';
import { tw } from '../../../baseComponents/v4.5/tw';
import { mouseSwipe } from '../../../platform/mouseSwipe';

/** Points: the neighbours of the page in the middle show at both edges. */
const size = 0.8 * columnWidth;
const spacer = (columnWidth - size) / 2;
const browserSnap = { scrollPaddingLeft: spacer } as object;

/** From the page before, over this one, to the one behind it. */
const around = (page: number) => [page - 1, page, page + 1].map((place) => place * size);

/** Milliseconds for which a page stands before the next one comes. */
const playTime = 2000;

interface ImageCarouselProps {
  pages: {
    key: string;
    /** Above the page. It shows in the middle only: beside it, one would read a piece of a word. */
    text?: ReactNode;
    page: ReactNode;
  }[];
  /** Goes on by itself while nobody drags it. */
  autoPlay?: boolean;
}

/** A row of pages to swipe through, and a dot for each. The pages grow as they come to the middle. */
export function ImageCarousel({ pages, autoPlay = true }: ImageCarouselProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const rested = useRef(0);
  const [isDragged, setDragged] = useState(false);
  const last = size * (pages.length - 1);
  useEffect(() => {
    if (!autoPlay || isDragged || isStill()) return undefined;
    let target = rested.current;
    const timer = setInterval(() => {
      target = target >= Math.floor(last) ? 0 : Math.floor(target + size);
      list.current?.scrollTo({ x: target, animated: true });
    }, playTime);
    return () => clearInterval(timer);
  }, [autoPlay, isDragged, last]);
  const [x] = useState(() => new Animated.Value(0));
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { x } } }], { useNativeDriver: Platform.OS !== 'web' }),
  );
  return (
    <View style={tw('flex-1 gap-large')}>
      <Animated.ScrollView
        {...mouseSwipe}
        ref={list}
        onScrollBeginDrag={() => setDragged(true)}
        onMomentumScrollEnd={({ nativeEvent }) => {
          rested.current = nativeEvent.contentOffset.x;
          setDragged(false);
        }}
        testID="image_carousel"
        tabIndex={0}
        horizontal
        pagingEnabled
        snapToInterval={size}
        decelerationRate="fast"
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={browserSnap}
        contentContainerStyle={{ paddingHorizontal: spacer }}
      >
        {pages.map(({ key, text, page }, index) => {
          const scale = x.interpolate({ inputRange: around(index), outputRange: [0.87, 1, 0.87] });
          const opacity = x.interpolate({
            inputRange: around(index),
            outputRange: [0, 1, 0],
            extrapolate: 'clamp',
          });
          return (
            <Animated.View key={key} style={[styles.page, { transform: [{ scale }] }]}>
              <View style={tw('flex-1 px-tiny')}>
                {text && <Animated.View style={{ opacity }}>{text}</Animated.View>}
                {page}
              </View>
            </Animated.View>
          );
        })}
      </Animated.ScrollView>
      <View aria-hidden style={tw('flex-row justify-center gap-small')}>
        {pages.map(({ key }, index) => {
          const opacity = x.interpolate({
            inputRange: around(index),
            outputRange: [0, 1, 0],
            extrapolate: 'clamp',
          });
          return (
            <View key={key} style={tw('size-2 rounded-sm overflow-hidden bg-gray-10')}>
              <Animated.View style={[tw('flex-1 bg-purple-50'), { opacity }]} />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { width: size, flexGrow: 1 } });
