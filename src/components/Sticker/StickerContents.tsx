import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { SearchInput } from '../../baseComponents/Input/SearchInput';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';
import { EmojiPicker, type EmojiPickerHandle } from '../Emoji/EmojiPicker';
import { useEmojiPickerStore } from '../Emoji/emojiPickerStore';
import { EmojiSectionIcons } from '../Emoji/EmojiSectionIcons';
import { useDebouncedState } from '../keyboard/useDebouncedState';
import { StickerGiphyGrid } from './StickerGiphyGrid';
import type { ChosenGif, StickerKind } from './StickerView';

interface StickerContentsProps {
  kind: StickerKind;
  focusSearch: boolean;
  isVisible: boolean;
  onReady: () => void;
  onSearchFocus: (isFocused: boolean) => void;
  onGiphySelected?: (gif: ChosenGif) => void;
  onEmojiSelected?: (name: string) => void;
}

export function StickerContents({
  kind,
  focusSearch,
  isVisible,
  onReady,
  onSearchFocus,
  onGiphySelected,
  onEmojiSelected,
}: StickerContentsProps) {
  const t = useT();
  const picker = useRef<EmojiPickerHandle>(null);
  const [text, searched, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const begin = useEffectEvent(onReady);
  useEffect(() => begin(), []);
  useEffect(() => {
    const { search, resetData } = useEmojiPickerStore.getState().actions;
    if (kind !== 'emoji') return;
    if (searched) search(searched);
    else resetData();
  }, [kind, searched]);
  return (
    <View testID={`sticker_view.${kind}`} style={tw('flex-1')}>
      <View style={tw('px-large pb-small')}>
        <SearchInput
          size="large"
          autoFocus={focusSearch}
          placeholder={t(kind === 'giphy' ? 'sticker:search_giphy' : 'sticker:search_emoji')}
          value={text}
          onChangeText={setText}
          onFocus={() => onSearchFocus(true)}
          onBlur={() => onSearchFocus(false)}
        />
      </View>
      <View style={tw('flex-1')}>
        {kind === 'giphy' ? (
          <StickerGiphyGrid searchQuery={searched} onSelected={(gif) => onGiphySelected?.(gif)} />
        ) : (
          <EmojiPicker emojiPickerRef={picker} onEmojiPress={(name) => onEmojiSelected?.(name)} />
        )}
      </View>
      {kind === 'emoji' && (
        <EmojiSectionIcons
          visible={isVisible}
          onPress={(index) => picker.current?.scrollToSectionIndex(index)}
        />
      )}
      <KeyboardSpacer />
    </View>
  );
}
