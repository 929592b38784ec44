import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { Moving } from '../animation/Moving';
import type { MovingHandle } from '../animation/movingTypes';
import { Icon } from '../Icon/Icon';
import { SearchInput, type SearchInputHandle } from '../Input/SearchInput';
import { useTheme } from '../theme';
import type { SearchFieldRef } from './headerTypes';

export interface HeaderSearchHandle {
  setSearchText: (text: string) => void;
}

interface HeaderSearchProps {
  headerSearchRef: Ref<HeaderSearchHandle>;
  inputRef: SearchFieldRef;
  isShowSearch: boolean;
  onSearchText: (text: string) => void;
  onPressBack: () => void;
  placeholder?: string;
  autoFocus?: boolean;
  onFocus?: () => void;
  onSubmitSearch?: () => void;
}

/** The search that slides in over a header. */
export function HeaderSearch({
  headerSearchRef,
  inputRef,
  isShowSearch,
  onSearchText,
  onPressBack,
  placeholder,
  autoFocus = false,
  onFocus,
  onSubmitSearch,
}: HeaderSearchProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  const { width } = useWindowDimensions();
  const search = useRef<SearchInputHandle>(null);
  const back = useRef<MovingHandle>(null);
  const field = useRef<MovingHandle>(null);
  // It stays until it has moved away.
  const [isThere, setThere] = useState(isShowSearch);
  if (isShowSearch && !isThere) setThere(true);
  useImperativeHandle(headerSearchRef, () => ({ setSearchText: (text) => search.current?.setText(text) }));

  const move = useEffectEvent((isShown: boolean) => {
    for (const part of [back, field]) {
      if (isShown) part.current?.show();
      else part.current?.hide(part === field ? () => setThere(false) : undefined);
    }
    // Before it is shown it can't take the focus.
    if (isShown && autoFocus) search.current?.focus();
  });
  useEffect(() => move(isShowSearch), [isShowSearch]);

  if (!isThere) return null;
  return (
    <View style={[styles.overlay, { backgroundColor: colors.white }]}>
      <Moving ref={back}>
        <Icon
          icon="iconBack"
          size={24}
          aria-label={spoken('back')}
          ignoreInternet
          hitSlop={{ top: 20, right: 20, bottom: 20, left: 20 }}
          style={styles.back}
          onPress={onPressBack}
        />
      </Moving>
      <View style={styles.room}>
        <Moving ref={field} from={{ x: width }}>
          <SearchInput
            searchInputRef={search}
            inputRef={inputRef}
            placeholder={placeholder}
            onFocus={onFocus}
            onChangeText={onSearchText}
            onSubmitEditing={onSubmitSearch}
          />
        </Moving>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 8,
    paddingRight: 12,
  },
  back: { width: 48, height: 48, justifyContent: 'center' },
  room: { flex: 1, overflow: 'hidden' },
});
