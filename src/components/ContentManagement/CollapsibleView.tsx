import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import type { TextVariant } from '../../baseComponents/typography';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens, duration } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';

interface CollapsibleViewProps {
  title: TextKey;
  titleVariant?: TextVariant;
  icon: string;
  childrenHeight: number;
  initialState?: 'expand' | 'collapse';
  /** Each time it opens. */
  onExpanded?: () => void;
  testID?: string;
  children: ReactNode;
}

/** A card that can be folded up to its title. */
export function CollapsibleView({
  title,
  titleVariant = 'bodyMSemiBold',
  icon,
  childrenHeight,
  initialState,
  onExpanded,
  testID,
  children,
}: CollapsibleViewProps) {
  const t = useT();
  const [isOpen, setOpen] = useState(initialState === 'expand');
  // What is folded away takes no keys, and readers pass it by.
  const [isDrawn, setDrawn] = useState(isOpen);
  // Large letters may need more than the given height.
  const [isStill, setStill] = useState(true);
  const [progress] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  const expanded = useEffectEvent(() => {
    if (isOpen) onExpanded?.();
  });
  useEffect(() => expanded(), [isOpen]);
  // A page that is left stops its animations where they are. This effect runs again when it is shown again.
  useLayoutEffect(() => {
    Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: duration.durationStandard,
      easing: (time) => Easing.circle(time),
      useNativeDriver: false,
    }).start(({ finished }) => {
      if (!finished) return;
      setDrawn(isOpen);
      setStill(true);
    });
  }, [isOpen, progress]);
  const toggle = () => {
    setOpen(!isOpen);
    setDrawn(true);
    setStill(false);
  };
  const between = <Value extends string | number>(closed: Value, open: Value) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [closed, open] as string[] });
  return (
    <View style={tw('bg-colorBackgroundPrimary rounded-lg overflow-hidden')}>
      <TouchableFade
        testID={testID}
        aria-expanded={isOpen}
        onPress={toggle}
        style={tw(
          'flex-row items-center gap-small px-large py-base',
          isOpen && 'border-b border-colorBorderDivider',
        )}
      >
        <Icon icon={icon} size={24} tintColor={colorTokens.colorIconDefault} />
        <TextComponentV45 variant={titleVariant} className="flex-1">
          {t(title)}
        </TextComponentV45>
        <Animated.View style={{ transform: [{ rotate: between('0deg', '180deg') }] }}>
          <Icon icon="iconChevronDown" size={24} tintColor={colorTokens.colorIconDefault} />
        </Animated.View>
      </TouchableFade>
      <Animated.View
        aria-hidden={!isOpen}
        style={{ height: isStill ? undefined : between(0, childrenHeight), overflow: 'hidden' }}
      >
        {isDrawn && children}
      </Animated.View>
    </View>
  );
}
