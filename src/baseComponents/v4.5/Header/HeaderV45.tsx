import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SearchBar, type SearchBarHandle, type SearchBarProps } from '../SearchBar/SearchBar';
import { ShadowView } from '../Shadow/ShadowView';
import { TextComponentV45, type TextComponentV45Props } from '../Text/TextComponentV45';
import { type Classes, mix, tw } from '../tw';
import { type HeaderAction, HeaderActionType } from './headerActions';
import { HeaderActionView } from './HeaderActionView';

interface TitleLine {
  text?: string;
  props?: TextComponentV45Props;
}

export interface HeaderTitleRecord {
  title: TitleLine;
  subtitle?: TitleLine;
  onPress?: () => void;
  /** Fades in as the screen's list scrolls. */
  animated?: boolean;
  /** Ascending offsets: clear up to the second, full from the third. */
  animationOutputConfig?: [number, number, number];
}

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
      {actions.map((action, place) => (
        <HeaderActionView key={place} action={action || {}} onToggleSearch={onToggleSearch} />
      ))}
    </View>
  );
}

const Line = ({
  line,
  onPress,
  ...base
}: { line: TitleLine; onPress?: () => void } & TextComponentV45Props) => (
  <Pressable role={onPress ? 'button' : 'none'} disabled={!onPress} onPress={onPress}>
    <TextComponentV45 numberOfLines={1} {...base} {...line.props} testID={base.testID}>
      {line.text}
    </TextComponentV45>
  </Pressable>
);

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
  const [sticky] = useState(() => new Animated.Value(0));
  const lastY = useRef(0);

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
      if (y === lastY.current) return;
      const isBack = y > showStickyHeight && y < lastY.current;
      lastY.current = y;
      if (stickyHeaderComponent) {
        Animated.timing(sticky, { toValue: isBack ? 1 : 0, duration: 300, useNativeDriver: true }).start();
      }
      scrollY.setValue(y);
    },
  };
  useImperativeHandle(headerRef, () => handle);
  const toggleSearch = () => (isSearching ? handle.hideSearch() : handle.showSearch());

  const opacity = headerTitle?.animated
    ? scrollY.interpolate({
        inputRange: headerTitle.animationOutputConfig ?? [0, headerHeight, headerHeight + titleHeight],
        outputRange: [0, 0, 1],
        extrapolate: 'clamp',
      })
    : 1;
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
            <View style={[{ minHeight: 52 }, tw('flex-row items-center px-large py-small overflow-hidden')]}>
              <Actions actions={leftAction || back} onToggleSearch={toggleSearch} />
              <Animated.View style={[tw('flex-1 mx-small'), { opacity }]}>
                {headerTitle && (
                  <Line
                    line={headerTitle.title}
                    onPress={headerTitle.onPress}
                    role="heading"
                    variant="h5SemiBold"
                    useI18n={useI18n}
                    testID="header.text"
                  />
                )}
                {headerTitle?.subtitle && (
                  <Line
                    line={headerTitle.subtitle}
                    onPress={headerTitle.onPress}
                    variant="bodyMRegular"
                    useI18n={useI18n}
                    testID="header.subTitle"
                  />
                )}
              </Animated.View>
              {rightAction && <Actions actions={rightAction} onToggleSearch={toggleSearch} />}
            </View>
            {additionalView}
            {!searchBarShown && isSearching && (
              <View style={tw('px-large pb-base')}>
                <SearchBar testID="header.search_bar.dynamic" autoFocus {...searchBarProps} />
              </View>
            )}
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
      {stickyHeaderComponent && (
        <Animated.View
          pointerEvents="box-none"
          style={[
            { position: 'absolute', left: 0, right: 0, top, zIndex: 1 },
            showStickyHeight !== 0 && {
              opacity: sticky,
              transform: [
                { translateY: sticky.interpolate({ inputRange: [0, 1], outputRange: [-200, 44] }) },
              ],
            },
          ]}
        >
          {stickyHeaderComponent}
        </Animated.View>
      )}
    </>
  );
}
