import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, type StyleProp, type TextStyle, View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { boxedTextScale } from '../../baseComponents/typography';
import { DotBadge } from '../../baseComponents/v4.5/Badge/DotBadge/DotBadge';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';

export interface TabBarItemRecord<Id = string | number> {
  id: Id;
  /** A key of the texts. */
  text: string;
  /** Marks the tab when there is something new. */
  valueBadge?: number | boolean;
}

interface TabBarItemProps<Item extends TabBarItemRecord> {
  item: Item;
  index: number;
  activeIndex?: number;
  style?: StyleProp<TextStyle>;
  onPress?: (item: Item, index: number) => void;
}

export function TabBarItem<Item extends TabBarItemRecord>({
  item,
  index,
  activeIndex,
  style,
  onPress,
}: TabBarItemProps<Item>) {
  const isActive = index === activeIndex;
  return (
    <TouchableFade
      role="tab"
      aria-selected={isActive}
      hitSlop={{ top: 8, bottom: 4 }}
      onPress={() => onPress?.(item, index)}
      style={tw('mr-large justify-end')}
    >
      <View style={[{ minWidth: 70 }, tw('items-center pb-small')]}>
        <View>
          <TextComponentV45
            variant={isActive ? 'bodyMSemiBold' : 'bodyMMedium'}
            color={isActive ? colorTokens.colorTextBodyPurple : colorTokens.colorTextButtonLabelSecondary}
            useI18n
            numberOfLines={1}
            maxFontSizeMultiplier={boxedTextScale}
            style={style}
          >
            {item.text}
          </TextComponentV45>
          {Boolean(item.valueBadge) && (
            <View style={{ position: 'absolute', top: -8, right: -6 }}>
              <DotBadge type="danger" />
            </View>
          )}
        </View>
      </View>
      <View style={[{ height: 2 }, tw('rounded-t-sm', isActive && 'bg-colorBorderActive')]} />
    </TouchableFade>
  );
}

/** Opens the filter of what the tabs show. */
export function TabBarIcon({ hasBadge, onPress }: { hasBadge?: boolean; onPress?: () => void }) {
  const t = useT();
  return (
    <TouchableFade
      aria-label={t('home:newsfeed_search:filter')}
      hitSlop={10}
      onPress={onPress && (() => onPress())}
      style={tw('self-center')}
    >
      <Icon icon="iconFilter" size={24} />
      {hasBadge && (
        <View style={{ position: 'absolute', top: 0, right: 0 }}>
          <DotBadge showBorder />
        </View>
      )}
    </TouchableFade>
  );
}

interface TabBarProps<Item extends TabBarItemRecord> {
  data: readonly Item[];
  activeIndex?: number;
  onPressItem?: (item: Item, index: number) => void;
  /** Keeps the active tab in view. */
  isScrollToIndex?: boolean;
  itemProps?: { style?: StyleProp<TextStyle> };
  /** A fixed row with a filter at its end. */
  isShowRightIcon?: boolean;
  isShowBadgeRightIcon?: boolean;
  onPressRightIcon?: () => void;
}

const bar = [{ height: AppConfig.tabBarHeight }, tw('bg-colorBackgroundPrimary')];

export function TabBar<Item extends TabBarItemRecord>({
  data,
  activeIndex,
  onPressItem,
  isScrollToIndex = true,
  itemProps,
  isShowRightIcon,
  isShowBadgeRightIcon,
  onPressRightIcon,
}: TabBarProps<Item>) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const places = useRef(new Map<number, number>());
  // The tab before the active one stands first, so that one sees that there are more.
  const scrollTo = (x: number | undefined, animated: boolean) => {
    if (x !== undefined) list.current?.scrollTo({ x: Math.max(x - 16, 0), animated });
  };
  const follow = useEffectEvent(() => scrollTo(activeIndex ? places.current.get(activeIndex - 1) : 0, true));
  useEffect(() => {
    if (isScrollToIndex) follow();
  }, [activeIndex, isScrollToIndex]);
  const measure = (index: number, x: number) => {
    const isFirstTime = !places.current.has(index);
    places.current.set(index, x);
    if (isFirstTime && isScrollToIndex && index + 1 === activeIndex) scrollTo(x, false);
  };

  const tabs = data.map((item, index) => (
    <View
      key={`tab_bar_item_${item.id}_${index}`}
      onLayout={({ nativeEvent }) => measure(index, nativeEvent.layout.x)}
      style={tw('justify-end', isShowRightIcon && 'shrink')}
    >
      <TabBarItem
        item={item}
        index={index}
        activeIndex={activeIndex}
        onPress={onPressItem}
        style={isShowRightIcon ? undefined : itemProps?.style}
      />
    </View>
  ));

  if (!isShowRightIcon) {
    return (
      <ScrollView
        ref={list}
        role="tablist"
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        style={[...bar, { flexGrow: 0 }]}
        contentContainerStyle={tw('px-large')}
      >
        {tabs}
      </ScrollView>
    );
  }
  return (
    <View style={[...bar, tw('flex-row px-large')]}>
      <View role="tablist" style={tw('flex-1 flex-row')}>
        {tabs}
      </View>
      <TabBarIcon hasBadge={isShowBadgeRightIcon} onPress={onPressRightIcon} />
    </View>
  );
}
