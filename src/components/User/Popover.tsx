import { type ComponentRef, type ReactNode, type RefObject, useId, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { Portal } from '../../baseComponents/layer/Portal';
import { type Classes, mix } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { type Box, type Placement, placePopover } from './placePopover';

type ViewRef = RefObject<ComponentRef<typeof View> | null>;

interface BubbleProps {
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
}

export interface PopoverProps extends BubbleProps {
  isVisible: boolean;
  children: ReactNode;
}

const dark = '#070910';

const measure = (view: ViewRef) =>
  new Promise<Box>((resolve) => {
    view.current?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });

/** Points from the side of the bubble at the middle of the anchor. */
function arrowOf(
  side: Placement,
  anchor: Box,
  bubble: Box,
  { width, height }: Pick<Box, 'width' | 'height'>,
  color: string,
): ViewStyle {
  const half = width / 2;
  const [x, y] = [anchor.x + anchor.width / 2 - half, anchor.y + anchor.height / 2 - half];
  const upright = { left: x, borderLeftWidth: half, borderRightWidth: half };
  const lying = { top: y, borderTopWidth: half, borderBottomWidth: half };
  return {
    top: { ...upright, top: bubble.y + bubble.height, borderTopWidth: height, borderTopColor: color },
    bottom: { ...upright, top: bubble.y - height, borderBottomWidth: height, borderBottomColor: color },
    left: { ...lying, left: bubble.x + bubble.width, borderLeftWidth: height, borderLeftColor: color },
    right: { ...lying, left: bubble.x - height, borderRightWidth: height, borderRightColor: color },
  }[side];
}

function Bubble({
  anchorRef,
  onClose,
  content,
  placement = 'top',
  contentStyle,
  contentClassName,
  arrowSize = { width: 8, height: 4 },
  childContentSpacing = 0,
  displayInsets = 8,
}: BubbleProps & { anchorRef: ViewRef }) {
  const spoken = useSpoken();
  const id = useId();
  const window = useWindowDimensions();
  const backdrop: ViewRef = useRef(null);
  const [boxes, setBoxes] = useState<{ anchor: Box; bubble: Box }>();
  const place = async (bubble: Box) => {
    // Where the window begins differs between systems, so both are measured.
    const [anchor, origin] = await Promise.all([measure(anchorRef), measure(backdrop)]);
    setBoxes({ bubble, anchor: { ...anchor, x: anchor.x - origin.x, y: anchor.y - origin.y } });
  };

  const look = StyleSheet.flatten([styles.bubble, mix(contentClassName, contentStyle)]) as ViewStyle;
  const gap = childContentSpacing + arrowSize.height;
  const position =
    boxes &&
    placePopover(boxes.anchor, placement, { bubble: boxes.bubble, window, gap, inset: displayInsets });
  return (
    <>
      <Pressable
        ref={backdrop}
        role="button"
        aria-label={spoken('close')}
        {...({ 'aria-describedby': id } as object)}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
        onPress={onClose}
      />
      <View
        id={id}
        role="tooltip"
        onLayout={({ nativeEvent }) => void place(nativeEvent.layout)}
        style={[look, position ? { left: position.left, top: position.top } : styles.unplaced]}
      >
        {content}
      </View>
      {boxes && position && (
        <View
          style={[
            styles.arrow,
            arrowOf(
              position.side,
              boxes.anchor,
              { ...boxes.bubble, x: position.left, y: position.top },
              arrowSize,
              String(look.backgroundColor),
            ),
          ]}
        />
      )}
    </>
  );
}

/** A bubble at an element. A tap outside closes it. */
export function Popover({ isVisible, children, ...bubble }: PopoverProps) {
  const anchorRef: ViewRef = useRef(null);
  return (
    <View ref={anchorRef} collapsable={false}>
      {children}
      {isVisible && (
        <Portal>
          <Layer level={layerLevels.toast} modal onClose={bubble.onClose}>
            <Bubble anchorRef={anchorRef} {...bubble} />
          </Layer>
        </Portal>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { cursor: 'auto', outlineWidth: 0 },
  bubble: {
    position: 'absolute',
    maxWidth: 320,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: dark,
  },
  unplaced: { opacity: 0 },
  arrow: {
    position: 'absolute',
    borderTopColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: 'transparent',
    borderLeftColor: 'transparent',
  },
});
