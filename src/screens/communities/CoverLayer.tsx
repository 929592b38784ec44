import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';

import { useAppearance } from '../../baseComponents/animation/useAppearance';
import { Layer } from '../../baseComponents/layer/Layer';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

/** Points that it rises while it comes. */
const rise = 24;
const time = 150;

interface CoverLayerProps {
  isOpen: boolean;
  /** Also the back button's, while the screen is on top. */
  onClose: () => void;
  children: ReactNode;
}

/** Covers a screen of the tabs, and leaves the tabs free. It stays when the member goes to another one and back. */
export function CoverLayer({ isOpen, onClose, children }: CoverLayerProps) {
  const isFocused = useIsFocused();
  const { progress, isDrawn } = useAppearance(isOpen, time);
  if (!isDrawn) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] });
  return (
    <Layer level={0} modal={isOpen && isFocused} onClose={onClose}>
      <Animated.View
        style={{
          flex: 1,
          backgroundColor: colorTokens.colorBackgroundPrimary,
          opacity: progress,
          transform: [{ translateY }],
        }}
      >
        {children}
      </Animated.View>
    </Layer>
  );
}

/** What such a layer lies on: out of reach for keys and readers while it is covered. */
export function Coverable({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    const element = view.current as { inert?: boolean } | null;
    if (element && 'inert' in element) element.inert = isCovered;
  }, [isCovered]);
  return (
    // Always a view of its own on phones: what it holds stays below the layer that fades, and in place.
    <View ref={view} collapsable={false} aria-hidden={isCovered} style={tw('flex-1')}>
      {children}
    </View>
  );
}
