import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { shadowStyle } from '../../baseComponents/shadow';
import { useTheme } from '../../baseComponents/theme';
import { useT } from '../../locales/i18n';
import { DEFAULT_MARGIN_REACTION_BAR, labelByReactionName } from '../../store/content/reactions';
import { type ReactionBarProps, type ReactionBarRequest, reactionPresence } from './reactionPresence';

const cell = 44;
const guardTime = 500;

function ReactionItem({
  label,
  isSelected,
  onPress,
  children,
}: {
  label?: string;
  isSelected: boolean;
  onPress: () => void;
  children: React.ReactNode;
}) {
  const { colors } = useTheme();
  const [pop] = useState(() => new Animated.Value(0));
  const guard = useRef(0);
  const press = () => {
    if (Date.now() - guard.current < guardTime) return;
    guard.current = Date.now();
    if (!isSelected) {
      const step = (toValue: number) =>
        Animated.timing(pop, { toValue, duration: 100, useNativeDriver: true });
      Animated.sequence([step(1), step(0)]).start();
    }
    onPress();
  };
  const transform = [
    { translateY: pop.interpolate({ inputRange: [0, 1], outputRange: [0, -10] }) },
    { scale: pop.interpolate({ inputRange: [0, 1], outputRange: [1, 1.5] }) },
  ];
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-pressed={isSelected}
      onPress={press}
      style={[styles.cell, isSelected && { backgroundColor: colors.neutral2 }]}
    >
      <Animated.View style={{ transform }}>{children}</Animated.View>
    </Pressable>
  );
}

export function ReactionBar({ data = [], renderItem, onPressItem, selectedIndexes = [] }: ReactionBarProps) {
  const t = useT();
  const { colors, elevations } = useTheme();
  return (
    <View
      role="toolbar"
      style={[
        styles.bar,
        { borderColor: colors.neutral5, backgroundColor: colors.white },
        shadowStyle(elevations.e2),
      ]}
    >
      {data.map((item, index) => {
        const title = labelByReactionName[item.name];
        return (
          <ReactionItem
            key={`reaction-item-${index}`}
            label={title && t(title)}
            isSelected={selectedIndexes.includes(index)}
            onPress={() => onPressItem?.(item, index)}
          >
            {renderItem?.(item, index)}
          </ReactionItem>
        );
      })}
    </View>
  );
}

function OpenBar({ request }: { request: ReactionBarRequest }) {
  const t = useT();
  const [height, setHeight] = useState(0);
  const [slide] = useState(() => new Animated.Value(20));
  useEffect(() => {
    if (height) Animated.timing(slide, { toValue: 0, duration: 150, useNativeDriver: true }).start();
  }, [height, slide]);
  const top = (request.containerPositionY ?? 0) - DEFAULT_MARGIN_REACTION_BAR - height;
  return (
    <Layer level={layerLevels.reactions} modal onClose={reactionPresence.hide}>
      <Pressable
        aria-label={t('common:btn_close')}
        style={StyleSheet.absoluteFill}
        onPress={reactionPresence.hide}
      />
      <Animated.View
        pointerEvents="box-none"
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.place, { top, opacity: height ? 1 : 0, transform: [{ translateY: slide }] }]}
      >
        <ReactionBar {...request} />
      </Animated.View>
    </Layer>
  );
}

/** Draws the floating reactions. Mounted once, above every screen. */
export function ReactionPresence() {
  const request = useSyncExternalStore(reactionPresence.subscribe, reactionPresence.current);
  return request ? <OpenBar key={request.idView} request={request} /> : null;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  bar: { flexDirection: 'row', gap: 6, padding: 4, borderWidth: 0.55, borderRadius: 12 },
  cell: {
    width: cell,
    height: cell,
    padding: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
