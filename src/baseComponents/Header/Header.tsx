import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '../../locales/i18n';
import { Moving } from '../animation/Moving';
import type { MovingHandle } from '../animation/movingTypes';
import { goBack } from '../goBack';
import type { PlatformInput } from '../Input/TextInput';
import { HeaderBar } from './HeaderBar';
import { HeaderSearch, type HeaderSearchHandle } from './HeaderSearch';
import type { HeaderHandle, HeaderProps } from './headerTypes';

const barHeight = 44;
/** How far above its place the sticky panel hides. */
const stickyRise = 244;

/** The first generation's bar on top of a screen. */
export function Header(props: HeaderProps) {
  const { stickyHeaderComponent, showStickyHeight = 0, headerHeight = 210, titleHeight = 25 } = props;
  const t = useT();
  const insets = useSafeAreaInsets();
  const [isSearching, setSearching] = useState(false);
  const inputRef = useRef<PlatformInput>(null);
  const search = useRef<HeaderSearchHandle>(null);
  const title = useRef<MovingHandle>(null);
  const sticky = useRef<MovingHandle>(null);
  const scrolled = useRef({ y: 0, hasSticky: false });

  const showSearch = () => {
    setSearching(true);
    props.onShowSearch?.(true, inputRef);
  };
  const hideSearch = () => {
    setSearching(false);
    props.onShowSearch?.(false);
  };
  const leave = () => (props.onPressBack ?? goBack)();

  useImperativeHandle(props.headerRef, (): HeaderHandle => ({
    showSearch,
    hideSearch,
    setSearchText: (text) => search.current?.setSearchText(text),
    goBack: () => {
      if (isSearching) hideSearch();
      else leave();
      return true;
    },
    setScrollY: (y) => {
      if (y === scrolled.current.y) return;
      const hasSticky = y > showStickyHeight && y < scrolled.current.y;
      if (hasSticky !== scrolled.current.hasSticky) {
        if (hasSticky) sticky.current?.show();
        else sticky.current?.hide();
      }
      scrolled.current = { y, hasSticky };
      if (props.useAnimationTitle) {
        title.current?.place(Math.min(Math.max((y - headerHeight) / titleHeight, 0), 1));
      }
    },
  }));

  return (
    <>
      <View testID="header" style={styles.header}>
        {props.children ?? (
          <HeaderBar
            {...props}
            titleRef={title}
            onBack={leave}
            onToggleSearch={isSearching ? hideSearch : showSearch}
          >
            <HeaderSearch
              headerSearchRef={search}
              inputRef={inputRef}
              isShowSearch={isSearching}
              placeholder={props.searchPlaceholder ?? t('input:search_group_people')}
              autoFocus={props.autoFocusSearch}
              onFocus={props.onFocusSearch}
              onSearchText={(text) => props.onSearchText?.(text, inputRef)}
              onSubmitSearch={props.onSubmitSearch}
              onPressBack={hideSearch}
            />
          </HeaderBar>
        )}
      </View>
      {Boolean(stickyHeaderComponent) &&
        (showStickyHeight === 0 ? (
          <View style={[styles.sticky, { top: insets.top }]}>{stickyHeaderComponent}</View>
        ) : (
          <Moving
            ref={sticky}
            from={{ y: -stickyRise }}
            style={[styles.sticky, { top: insets.top + barHeight }]}
          >
            {stickyHeaderComponent}
          </Moving>
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 2 },
  sticky: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
});
