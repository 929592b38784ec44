import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native';

import type { ContentActor } from '../../api/contentTypes';
import { Chip } from '../../baseComponents/v4.5/Chip/Chip';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { deviceEvents } from '../../platform/deviceEvents';
import { useMentionInputStore } from '../../store/content/mentionInputStore';
import { VerifiedView } from '../User/VerifiedView';
import { MENTION_TYPED, type MentionTyped } from './mentionEvents';

/** Milliseconds without a key before a search. */
const pause = 100;

interface MentionBarProps {
  groupIds?: string;
  onVisible?: (isVisible: boolean) => void;
  onCompleteMention?: (user: ContentActor) => void;
  style?: StyleProp<ViewStyle>;
}

/** Who may be meant by what is typed after an "@". It is there only while there is somebody. */
export function MentionBar({ groupIds = '', onVisible, onCompleteMention, style }: MentionBarProps) {
  const { key, data } = useMentionInputStore(({ key, data }) => ({ key, data }), sameSearch);
  const typed = useRef<MentionTyped>({ position: 0, value: '', groupIds });
  const list = useRef<FlatList<ContentActor>>(null);
  const isVisible = data.length > 0;

  const search = () => {
    const { value, position, groupIds: of } = typed.current;
    void useMentionInputStore.getState().doRunSearch(of ? of.split(',') : [], value.slice(0, position));
  };
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = deviceEvents.on(MENTION_TYPED, (event: MentionTyped) => {
      typed.current = event;
      clearTimeout(timer);
      // Most keys are no part of a mention, and there is nothing to look for.
      if (event.value.includes('@') || useMentionInputStore.getState().data.length)
        timer = setTimeout(search, pause);
    });
    return () => {
      end();
      clearTimeout(timer);
    };
  }, []);
  const tell = useEffectEvent((isShown: boolean) => onVisible?.(isShown));
  useEffect(() => tell(isVisible), [isVisible]);
  useEffect(() => {
    if (key !== undefined) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [key]);

  if (!isVisible) return null;
  const choose = (item: ContentActor) => {
    const { value: text, position: cursorPosition } = typed.current;
    onCompleteMention?.(item);
    void useMentionInputStore.getState().doCompleteMention({ item, text, cursorPosition });
  };
  return (
    <View testID="mention_bar" style={[{ height: 48 }, tw('bg-colorBackgroundPrimary'), style]}>
      <FlatList
        ref={list}
        horizontal
        data={data}
        keyboardShouldPersistTaps="always"
        showsHorizontalScrollIndicator={false}
        keyExtractor={({ username }) => `list-mention-bar-${username}`}
        contentContainerStyle={tw('items-center gap-small px-large')}
        onEndReachedThreshold={0.5}
        onEndReached={() => {
          if (useMentionInputStore.getState().canLoadMore) search();
        }}
        renderItem={({ item }) => (
          <Chip
            size="medium"
            closable={false}
            text={item.fullname}
            avatarUri={item.avatar ?? undefined}
            onPress={() => choose(item)}
            renderChildren={() => <VerifiedView isVerified={item.isVerified} size={12} leftSpacing={0} />}
            style={{ backgroundColor: colorTokens.colorBackgroundSurface }}
          />
        )}
      />
    </View>
  );
}

interface Search {
  key?: string;
  data: ContentActor[];
}
const sameSearch = (one: Search, other: Search) => one.key === other.key && one.data === other.data;
