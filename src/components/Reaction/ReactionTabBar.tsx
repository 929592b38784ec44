import { type ComponentRef, useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { labelByReactionName } from '../../store/content/reactions';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { getCustomEmojisByName } from '../Emoji/customEmojis';

interface ReactionTabBarProps {
  counts: [name: string, count: number][];
  /** Nothing stands for all. */
  selected?: string;
  onSelect: (name?: string) => void;
}

function Tab({ name, count, selected, onSelect }: { name?: string; count?: number } & ReactionTabBarProps) {
  const t = useT();
  const isSelected = name === selected;
  const picture = name && getCustomEmojisByName(name)?.path;
  const label = name ? labelByReactionName[name] : ('common:text_all' as const);
  return (
    <TouchableFade
      role="tab"
      aria-selected={isSelected}
      aria-label={label && t(label)}
      onPress={() => onSelect(name)}
      style={styles.tab}
    >
      <View style={styles.label}>
        {picture && <Image source={picture} resizeMode="contain" style={styles.picture} />}
        <TextComponentV45
          variant={isSelected ? 'bodyMSemiBold' : 'bodyMRegular'}
          color={isSelected ? colorTokens.colorTextBodyPurple : colorTokens.colorTextSubtitle}
        >
          {name ? (count ? formatLargeNumber(count) : '') : t('common:text_all')}
        </TextComponentV45>
      </View>
      <View style={[styles.line, isSelected && { backgroundColor: colorTokens.colorBorderActive }]} />
    </TouchableFade>
  );
}

/** Chooses whose reactions are listed. The chosen one moves into the middle. */
export function ReactionTabBar({ onSelect, ...props }: ReactionTabBarProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const middles = useRef(new Map<string | undefined, number>());
  const width = useRef(0);
  const centre = (name?: string, animated = true) => {
    const middle = (name && middles.current.get(name)) || 0;
    list.current?.scrollTo({ x: Math.max(middle - width.current / 2, 0), animated });
  };
  const select = (name?: string) => {
    centre(name);
    onSelect(name);
  };
  return (
    <ScrollView
      ref={list}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
        centre(props.selected, false);
      }}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      <Tab {...props} onSelect={select} />
      {props.counts.map(([name, count]) => (
        <View
          key={name}
          onLayout={({ nativeEvent: { layout } }) => {
            middles.current.set(name, layout.x + layout.width / 2);
            if (name === props.selected) centre(name, false);
          }}
        >
          <Tab {...props} name={name} count={count} onSelect={select} />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: colorTokens.colorBorderDivider },
  tabs: { paddingHorizontal: 16 },
  tab: { height: 44, minWidth: 44 },
  label: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
  picture: { width: 24, height: 24 },
  line: { height: 4, borderTopLeftRadius: 4, borderTopRightRadius: 4 },
});
