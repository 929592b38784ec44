import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { type Classes, mix } from '../../baseComponents/v4.5/tw';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { Portal } from '../../baseComponents/layer/Portal';
import { useT } from '../../locales/i18n';

type Placement = 'top' | 'bottom' | 'left' | 'right';

export interface PopoverProps {
  isVisible: boolean;
  onClose?: () => void;
  content: ReactNode;
  placement?: Placement;
  contentStyle?: StyleProp<ViewStyle>;
  contentClassName?: Classes;
  arrowSize?: { width: number; height: number };
  /** Space between the anchor and the arrow. */
  childContentSpacing?: number;
  /** How near the bubble comes to the edges of the screen. */
  displayInsets?: number;
  children: ReactNode;
}

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Where bubble and arrow stand around the anchor. */
function place(
  anchor: Box,
  bubble: LayoutRectangle,
  window: Pick<Box, 'width' | 'height'>,
  side: Placement,
  gap: number,
  inset: number,
) {
  const within = (value: number, size: number, whole: number) =>
    Math.max(inset, Math.min(value, whole - size - inset));
  const middle = { x: anchor.x + anchor.width / 2, y: anchor.y + anchor.height / 2 };
  if (side === 'left' || side === 'right') {
    return {
      left: side === 'left' ? anchor.x - gap - bubble.width : anchor.x + anchor.width + gap,
      top: within(middle.y - bubble.height / 2, bubble.height, window.height),
    };
  }
  const above = anchor.y - gap - bubble.height;
  const below = anchor.y + anchor.height + gap;
  // Turned over when there is no room on the wanted side.
  const isAbove = side === 'top' ? above >= inset : below + bubble.height > window.height - inset;
  return {
    left: within(middle.x - bubble.width / 2, bubble.width, window.width),
    top: isAbove ? above : below,
  };
}

/** A bubble at an element. A tap outside closes it. */
export function Popover({
  isVisible,
  onClose,
  content,
  placement = 'top',
  contentStyle,
  contentClassName,
  arrowSize = { width: 8, height: 4 },
  childContentSpacing = 0,
  displayInsets = 8,
  children,
}: PopoverProps) {
  const t = useT();
  const anchorRef = useRef<ComponentRef<typeof View>>(null);
  const window = useWindowDimensions();
  const [anchor, setAnchor] = useState<Box>();
  const [bubble, setBubble] = useState<LayoutRectangle>();
  const measure = () =>
    anchorRef.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
  const gap = childContentSpacing + arrowSize.height;
  const position = anchor && bubble && place(anchor, bubble, window, placement, gap, displayInsets);
  const isAbove = position && anchor ? position.top < anchor.y : false;
  const upright = placement === 'top' || placement === 'bottom';
  return (
    <View ref={anchorRef} collapsable={false}>
      {children}
      {isVisible && (
        <Portal>
          <Layer level={layerLevels.toast} modal onClose={onClose}>
            <Pressable aria-label={t('common:btn_close')} style={StyleSheet.absoluteFill} onPress={onClose} />
            <View
              role="tooltip"
              onLayout={({ nativeEvent }) => {
                setBubble(nativeEvent.layout);
                measure();
              }}
              style={[
                styles.bubble,
                mix(contentClassName, contentStyle) as ViewStyle,
                position ?? styles.unplaced,
              ]}
            >
              {content}
            </View>
            {position && anchor && upright && (
              <View
                style={[
                  styles.arrow,
                  {
                    left: anchor.x + anchor.width / 2 - arrowSize.width / 2,
                    top: isAbove ? anchor.y - gap - 1 : anchor.y + anchor.height + childContentSpacing + 1,
                    borderLeftWidth: arrowSize.width / 2,
                    borderRightWidth: arrowSize.width / 2,
                  },
                  isAbove
                    ? { borderTopWidth: arrowSize.height, borderTopColor: dark }
                    : { borderBottomWidth: arrowSize.height, borderBottomColor: dark },
                ]}
              />
            )}
          </Layer>
        </Portal>
      )}
    </View>
  );
}

/** Opens a bubble with more when its content is pressed. */
export function Tooltip({ children, ...popover }: Omit<PopoverProps, 'isVisible'>) {
  const [isVisible, setVisible] = useState(false);
  return (
    <Popover {...popover} isVisible={isVisible} onClose={() => setVisible(false)}>
      <Pressable role="button" hitSlop={10} onPress={() => setVisible(true)}>
        {children}
      </Pressable>
    </Popover>
  );
}

const dark = '#070910';
const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    maxWidth: 320,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: dark,
  },
  unplaced: { opacity: 0 },
  arrow: { position: 'absolute', borderLeftColor: 'transparent', borderRightColor: 'transparent' },
});
