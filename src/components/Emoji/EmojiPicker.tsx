import { memo, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { FlatList, Keyboard, Platform, Pressable, View } from 'react-native';

import { NoSearchResultsFound } from '../../baseComponents/List/NoSearchResultsFound';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';
import { Emoji } from './Emoji';
import { useEmojiPickerStore } from './emojiPickerStore';
import {
  cellSide,
  EMOJI_GUTTER,
  EMOJI_SIZE,
  type EmojiRow,
  categoryTexts,
  type EmojiSection,
  rowHeight,
  SECTION_HEADER_HEIGHT,
  SECTION_MARGIN,
} from './emojiSections';

export interface EmojiPickerHandle {
  scrollToSectionIndex: (index: number) => void;
}

interface EmojiPickerProps {
  emojiPickerRef?: Ref<EmojiPickerHandle>;
  onEmojiPress: (name: string) => void;
}

const spoken = (name: string) => name.replace(/^(qav|react)_/, '').replaceAll('_', ' ');

export const EmojiPickerRow = memo(function EmojiPickerRow({
  items,
  onEmojiPress,
}: Pick<EmojiRow, 'items'> & { onEmojiPress: (name: string) => void }) {
  return (
    <View style={[{ height: rowHeight }, tw('flex-row items-center justify-between')]}>
      {items.map((name, place) => (
        <View key={name ?? place} style={{ width: cellSide, height: cellSide }}>
          {name && (
            <Pressable
              role="button"
              aria-label={spoken(name)}
              hitSlop={EMOJI_GUTTER}
              onPress={() => onEmojiPress(name)}
              style={tw('flex-1 items-center justify-center')}
            >
              <Emoji emojiName={name} size={EMOJI_SIZE} textStyle={{ lineHeight: cellSide }} />
            </Pressable>
          )}
        </View>
      ))}
    </View>
  );
});

function SearchResults({ names, onPress }: { names: string[]; onPress: (name: string) => void }) {
  const { colors } = useTheme();
  const list = useRef<FlatList<string>>(null);
  // The next search begins with what fits best.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [names]);
  return (
    <FlatList
      ref={list}
      data={names}
      nativeID="emojiPicker"
      initialNumToRender={10}
      keyboardShouldPersistTaps="always"
      keyExtractor={(name) => name}
      ListEmptyComponent={<NoSearchResultsFound testID="emoji_picker.flat_list_empty" />}
      renderItem={({ item }) => (
        <Pressable
          role="button"
          onPress={() => onPress(item)}
          style={[{ height: 44 }, tw('flex-row items-center gap-tiny px-base')]}
        >
          <Emoji emojiName={item} size={20} />
          <TextComponent variant="bodyMRegular" color={colors.neutral90}>
            {`:${item}:`}
          </TextComponent>
        </Pressable>
      )}
    />
  );
}

type Line = Pick<EmojiSection, 'id'> | EmojiRow;
const isTitle = (line: Line): line is Pick<EmojiSection, 'id'> => 'id' in line;

function layoutOf(lines: Line[]) {
  let offset = 0;
  return lines.map((line, index) => {
    const length = isTitle(line) ? SECTION_HEADER_HEIGHT : rowHeight;
    offset += length;
    return { index, length, offset: offset - length };
  });
}

/** All emoji by kind, or those that a search has found. */
export const EmojiPicker = memo(function EmojiPicker({ emojiPickerRef, onEmojiPress }: EmojiPickerProps) {
  const { colors } = useTheme();
  const sections = useEmojiPickerStore((state) => state.data);
  const found = useEmojiPickerStore((state) => state.filteredData);
  const starts = useEmojiPickerStore((state) => state.emojiSectionIndexByOffset);
  const { actions } = useEmojiPickerStore.getState();
  const list = useRef<FlatList<Line>>(null);
  /** Where the press on a section has led: it stays the current one until the list leaves that place. */
  const jump = useRef<{ y?: number }>(undefined);
  useEffect(() => {
    if (!useEmojiPickerStore.getState().data.length) void actions.buildEmojis();
    void actions.buildSearchEmojis();
  }, [actions]);
  useImperativeHandle(emojiPickerRef, () => ({
    scrollToSectionIndex: (index) => {
      jump.current = {};
      actions.setCurrentSectionIndex(index);
      list.current?.scrollToOffset({ offset: starts[index] ?? 0, animated: false });
    },
  }));

  const choose = (name: string) => {
    onEmojiPress(name);
    actions.addToRecently(name);
  };
  if (found) {
    const chooseFound = (name: string) => {
      choose(name);
      actions.resetData();
    };
    return <SearchResults names={found} onPress={chooseFound} />;
  }
  const lines = sections.flatMap(({ id, data }): Line[] => [{ id }, ...data]);
  const layout = layoutOf(lines);
  const follow = (y: number) => {
    if (jump.current && (jump.current.y ??= y) === y) return;
    jump.current = undefined;
    const next = starts.findIndex((start) => start >= y);
    const current = next < 0 ? starts.length - 1 : Math.max(next - 1, 0);
    if (current !== useEmojiPickerStore.getState().currentSectionIndex)
      actions.setCurrentSectionIndex(current);
  };
  return (
    <FlatList
      ref={list}
      data={lines}
      nativeID="emojiPicker"
      testID="emoji_picker"
      initialNumToRender={10}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      keyboardDismissMode={Platform.OS === 'ios' ? 'interactive' : 'on-drag'}
      onScrollBeginDrag={() => Keyboard.dismiss()}
      scrollEventThrottle={64}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      keyExtractor={(line) => (isTitle(line) ? line.id : line.key)}
      getItemLayout={(_, index) => layout[index]!}
      style={{ marginHorizontal: SECTION_MARGIN }}
      renderItem={({ item }) =>
        isTitle(item) ? (
          <TextComponent.BodyMMedium
            useI18n
            color={colors.gray40}
            style={{ height: SECTION_HEADER_HEIGHT, backgroundColor: colors.neutral1 }}
          >
            {categoryTexts[item.id]}
          </TextComponent.BodyMMedium>
        ) : (
          <EmojiPickerRow items={item.items} onEmojiPress={choose} />
        )
      }
    />
  );
});
