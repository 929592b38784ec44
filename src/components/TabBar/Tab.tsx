import { type ComponentRef, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

import { PillTabButton, type PillTabButtonProps, type PillType } from './PillTabButton';
import { TabButton } from './TabButton';

/** One choice of a strip of tabs. */
export interface FeedFilterOption {
  id?: string;
  /** A key of the texts. */
  text: string;
}

interface TabProps<Option extends FeedFilterOption> {
  data: readonly Option[];
  activeIndex?: number;
  type?: 'normal' | 'pill';
  buttonProps?: Partial<PillTabButtonProps>;
  style?: StyleProp<ViewStyle>;
  /** With both, every pill is filled, and the active one differs by its colour. */
  selectedTypePillTab?: PillType;
  unselectedTypePillTab?: PillType;
  renderCustomTab?: (option: Option, index: number) => ReactNode;
  onPressTab?: (option: Option, index: number) => void;
}

/** Choices side by side, as words or pills. The one before the active one stands first, so that one sees that there are more. */
export function Tab<Option extends FeedFilterOption>({
  data,
  activeIndex = 0,
  type = 'normal',
  buttonProps,
  style,
  selectedTypePillTab,
  unselectedTypePillTab,
  renderCustomTab,
  onPressTab,
}: TabProps<Option>) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const places = useRef(new Map<number, number>());
  const scrollTo = (x: number | undefined) => {
    if (x !== undefined) list.current?.scrollTo({ x, animated: true });
  };
  const shown = useRef(0);
  const follow = useEffectEvent(() => {
    // A strip begins at its start: to be sent there would cost a layout.
    if (activeIndex === shown.current) return;
    shown.current = activeIndex;
    if (activeIndex >= 0) scrollTo(activeIndex ? places.current.get(activeIndex - 1) : 0);
  });
  useEffect(() => follow(), [activeIndex]);
  const measure = (index: number, x: number) => {
    const isFirstTime = !places.current.has(index);
    places.current.set(index, x);
    if (isFirstTime && index === activeIndex - 1) scrollTo(x);
  };

  const shadow = type === 'pill' ? 4 : 0;
  const hasTwoTypes = type === 'pill' && selectedTypePillTab && unselectedTypePillTab;
  const draw = (option: Option, index: number) => {
    const isActive = index === activeIndex;
    const shared = {
      useI18n: true,
      isSelected: hasTwoTypes ? true : isActive,
      testID: `tab-button-${option.text}`,
      onPress: () => onPressTab?.(option, index),
      ...buttonProps,
    };
    if (type === 'normal') return <TabButton {...shared}>{option.text}</TabButton>;
    const pill = hasTwoTypes && (isActive ? selectedTypePillTab : unselectedTypePillTab);
    return (
      <PillTabButton {...shared} {...(pill && { type: pill })} aria-selected={isActive}>
        {option.text}
      </PillTabButton>
    );
  };
  return (
    <ScrollView
      ref={list}
      role="tablist"
      horizontal
      bounces={false}
      directionalLockEnabled
      showsHorizontalScrollIndicator={false}
      // The strip cuts off what lies beyond it, and pills have a shadow.
      style={{ flexGrow: 0, marginVertical: -shadow }}
      contentContainerStyle={[
        { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: shadow },
        style,
      ]}
    >
      {data.map((option, index) => (
        <View
          key={`tab-button-${option.id ?? option.text}`}
          onLayout={({ nativeEvent }) => measure(index, nativeEvent.layout.x)}
          style={type === 'normal' && { alignSelf: 'stretch' }}
        >
          {renderCustomTab ? renderCustomTab(option, index) : draw(option, index)}
        </View>
      ))}
    </ScrollView>
  );
}
