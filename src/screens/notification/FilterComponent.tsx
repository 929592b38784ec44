import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';

interface FilterComponentProps {
  data: readonly { id: number; text: string }[];
  activeIndex: number;
  /** Where the pages stand: 1.5 is between the second and the third. */
  position: Animated.Value;
  onPress: (index: number) => void;
}

/** The names of pages that lie side by side. A pill lies behind the one on show, and moves along with them. */
export function FilterComponent({ data, activeIndex, position, onPress }: FilterComponentProps) {
  const { colors } = useTheme();
  const [places, setPlaces] = useState<{ x: number; width: number }[]>([]);
  const isMeasured = data.every((_, index) => places[index]);
  const along = (values: number[]) =>
    position.interpolate({ inputRange: values.map((_, index) => index), outputRange: values });
  const pill = isMeasured && {
    opacity: 1,
    width: along(places.map(({ width }) => width)),
    transform: [{ translateX: along(places.map(({ x }) => x)) }],
  };
  const measure = (index: number, x: number, width: number) =>
    setPlaces((known) => {
      if (known[index]?.x === x && known[index].width === width) return known;
      const next = [...known];
      next[index] = { x, width };
      return next;
    });
  return (
    <ScrollView
      role="tablist"
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      <Animated.View style={[styles.pill, { backgroundColor: colors.purple5 }, pill]} />
      {data.map(({ id, text }, index) => {
        const isActive = index === activeIndex;
        return (
          <View key={id} onLayout={({ nativeEvent: { layout } }) => measure(index, layout.x, layout.width)}>
            <TouchableFade
              role="tab"
              aria-selected={isActive}
              activeOpacity={0.25}
              hitSlop={{ top: 6, bottom: 6 }}
              onPress={() => onPress(index)}
              style={styles.item}
            >
              <TextComponent
                variant={isActive ? 'bodyMMedium' : 'bodyMRegular'}
                useI18n
                color={isActive ? colors.purple60 : colors.neutral40}
              >
                {text}
              </TextComponent>
            </TouchableFade>
          </View>
        );
      })}
    </ScrollView>
  );
}

const height = 32;
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { paddingHorizontal: 16, paddingVertical: 8, gap: 4 },
  item: { height, paddingHorizontal: 10, justifyContent: 'center' },
  pill: { position: 'absolute', top: 8, left: 0, height, borderRadius: 100, opacity: 0 },
});
