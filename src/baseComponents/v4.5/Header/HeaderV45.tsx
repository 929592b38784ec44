import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Moving } from '../../animation/Moving';
import type { MovingHandle } from '../../animation/movingTypes';
import { SearchBar, type SearchBarHandle, type SearchBarProps } from '../SearchBar/SearchBar';
import { ShadowView } from '../Shadow/ShadowView';
import { type Classes, mix, tw } from '../tw';
import { type HeaderAction, HeaderActionType } from './headerActions';
import { HeaderActionView } from './HeaderActionView';
import { HeaderTitleBlock, type HeaderTitleRecord } from './HeaderTitleBlock';
import { ToggledSearchBar } from './ToggledSearchBar';

export interface HeaderHandle {
  showSearch: () => void;
  hideSearch: () => void;
  setSearchText: (text: string) => void;
  /** Where the screen's list has scrolled to. */
  setScrollY: (y: number) => void;
}

type Action = HeaderAction | false | null | undefined;

export interface HeaderV45Props {
  headerTitle?: HeaderTitleRecord;
  leftAction?: Action[] | false | null;
  rightAction?: Action[] | false | null;
  useI18n?: boolean;
  hasShadow?: boolean;
  transparent?: boolean;
  /** False for screens that reach under the status bar. */
  disableInsetTop?: boolean;
  /** A search field that is always there, not only when it is asked for. */
  searchBarShown?: boolean;
  searchBarProps?: SearchBarProps;
  onShowSearch?: (isShown: boolean, inputRef?: SearchBarProps['inputRef']) => void;
  additionalView?: ReactNode;
  stickyHeaderComponent?: ReactNode;
  /** How far the list has to be down before the sticky part may show; 0 shows it always. */
  showStickyHeight?: number;
  headerHeight?: number;
  titleHeight?: number;
  headerRef?: Ref<HeaderHandle>;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
  children?: ReactNode;
}

const back: HeaderAction[] = [{ type: HeaderActionType.BACK }];

function Actions({ actions, onToggleSearch }: { actions: Action[]; onToggleSearch: () => void }) {
  return (
    <View style={tw('flex-row items-center gap-small')}>
      {actions.map(
        (action, place) =>
          action && <HeaderActionView key={place} action={action} onToggleSearch={onToggleSearch} />,
      )}
    </View>
  );
}

/** The bar on top of a screen: where one is, the way back and what can be done here. */
export function HeaderV45({
  headerTitle,
  leftAction,
  rightAction,
  useI18n,
  hasShadow = true,
  transparent = false,
  disableInsetTop = true,
  searchBarShown = false,
  searchBarProps,
  onShowSearch,
  additionalView,
  stickyHeaderComponent,
  showStickyHeight = 0,
  headerHeight = 40,
  titleHeight = 25,
  headerRef,
  style,
  className,
  children,
}: HeaderV45Props) {
  const insets = useSafeAreaInsets();
  const top = disableInsetTop ? 0 : insets.top;
  const searchBar = useRef<SearchBarHandle>(null);
  const [isSearching, setSearching] = useState(false);
  const [scrollY] = useState(() => new Animated.Value(0));
  const sticky = useRef<MovingHandle>(null);
  const scrolled = useRef({ y: 0, isBack: false });

  const handle: HeaderHandle = {
    showSearch: () => {
      setSearching(true);
      searchBar.current?.focus();
      onShowSearch?.(true, searchBarProps?.inputRef);
    },
    hideSearch: () => {
      searchBar.current?.blur();
      setSearching(false);
      onShowSearch?.(false);
    },
    setSearchText: (text) => searchBar.current?.setText(text),
    setScrollY: (y) => {
      const last = scrolled.current;
      if (y === last.y) return;
      const isBack = y > showStickyHeight && y < last.y;
      scrolled.current = { y, isBack };
      if (isBack !== last.isBack) sticky.current?.[isBack ? 'show' : 'hide']();
      scrollY.setValue(y);
    },
  };
  useImperativeHandle(headerRef, () => handle);
  const toggleSearch = () => (isSearching ? handle.hideSearch() : handle.showSearch());

  const background = transparent ? 'bg-transparent' : 'bg-colorBackgroundPrimary';
  return (
    <>
      <View
        testID="header"
        style={[{ zIndex: 2 }, tw('w-full', background), mix(className, style) as StyleProp<ViewStyle>]}
      >
        {children ?? (
          <ShadowView
            variant={hasShadow && !transparent ? 'header' : 'none'}
            className={background}
            style={{ marginTop: top }}
          >
            <View style={[{ minHeight: 44 }, tw('flex-row items-center px-large py-xSmall overflow-hidden')]}>
              <Actions actions={leftAction || back} onToggleSearch={toggleSearch} />
              <HeaderTitleBlock
                record={headerTitle}
                useI18n={useI18n}
                scrollY={scrollY}
                fade={[0, headerHeight, headerHeight + titleHeight]}
              />
              {rightAction && <Actions actions={rightAction} onToggleSearch={toggleSearch} />}
            </View>
            {additionalView}
            {!searchBarShown && <ToggledSearchBar isShown={isSearching} {...searchBarProps} />}
            {searchBarShown && (
              <View style={tw('px-large pb-base')}>
                <SearchBar
                  testID="header.search_bar.static"
                  autoFocus
                  searchInputRef={searchBar}
                  {...searchBarProps}
                />
              </View>
            )}
          </ShadowView>
        )}
      </View>
      {stickyHeaderComponent &&
        (showStickyHeight === 0 ? (
          <View style={[styles.sticky, { top }]}>{stickyHeaderComponent}</View>
        ) : (
          <Moving ref={sticky} from={{ y: -244 }} style={[styles.sticky, { top: top + 44 }]}>
            {stickyHeaderComponent}
          </Moving>
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  // It comes out from behind the bar.
  sticky: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
});
