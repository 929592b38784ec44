import {
  type ComponentRef,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { maxColumnWidth } from '../dimension';
import { Layer, layerLevels } from '../layer/Layer';
import { dragSheet } from './dragSheet.web';
import { SheetContent } from './SheetContent';
import { createSheetMotion, moveTime, type SheetMotion } from './sheetMotion.web';
import { sheetStyles, topGap } from './sheetStyles';
import type { SheetPanelProps } from './sheetTypes';

type Box = ComponentRef<typeof View>;
const element = (view: Box | null) => view as unknown as HTMLElement;

/** Above the keyboard, which covers the page without changing its size. */
function followKeyboard(panel: HTMLElement) {
  const seen = window.visualViewport;
  if (!seen) return () => {};
  const place = () => {
    const covered = window.innerHeight - seen.height - seen.offsetTop;
    const isOpen = covered > 100;
    panel.style.bottom = isOpen ? `${covered}px` : '0px';
    panel.style.maxHeight = isOpen ? `${seen.height - topGap}px` : '';
  };
  seen.addEventListener('resize', place);
  return () => seen.removeEventListener('resize', place);
}

/** The sheet in a browser, where it needs no library: the browser itself moves it and scrolls its content. */
export function SheetPanel(props: SheetPanelProps) {
  const { ref, position, adjustToContentHeight = true, modalHeight, HeaderComponent } = props;
  const spoken = useSpoken();
  /** It asks for no answer: a press beside it closes it, and so does a link. */
  const canClose = props.closeOnOverlayTap ?? true;
  const shade = useRef<Box>(null);
  const panel = useRef<Box>(null);
  const handle = useRef<Box>(null);
  const motion = useRef<SheetMotion>(null);
  /** The page can be used again while the sheet is still on its way out: nothing that one does then is lost. */
  const [isLeaving, setLeaving] = useState(false);
  const close = () => motion.current?.close();
  useImperativeHandle(ref, () => ({ moveTo: (place) => motion.current?.moveTo(place), close }));

  const read = useEffectEvent(() => ({
    snapPoint: props.snapPoint,
    closesStraight: props.closeSnapPointStraightEnabled ?? true,
    onMove: (openness: number) => props.panGestureAnimatedValue?.setValue(openness),
    onPosition: (place: typeof position) => props.onPositionChange?.(place),
    onLeave: () => {
      setLeaving(true);
      props.onClose?.();
    },
    onStay: () => setLeaving(false),
    onGone: () => props.onClosed?.(),
  }));
  const announce = useEffectEvent((isThere: boolean) => (isThere ? props.onOpened : props.onOpen)?.());
  const start = useEffectEvent(() => position);
  useLayoutEffect(() => {
    const box = element(panel.current);
    const moving = createSheetMotion(box, element(shade.current), () => read());
    motion.current = moving;
    const endings = [dragSheet(box, element(handle.current), moving), followKeyboard(box), moving.stop];
    moving.hide();
    moving.moveTo(start());
    announce(false);
    const timer = setTimeout(() => announce(true), moveTime);
    return () => {
      clearTimeout(timer);
      endings.forEach((end) => end());
    };
  }, []);

  const height = adjustToContentHeight ? undefined : (modalHeight ?? '100%');
  const isOutside = props.handlePosition === 'outside';
  return (
    <Layer level={layerLevels.sheet} modal={!isLeaving} makesWay={canClose} onClose={close}>
      <View ref={shade} style={[StyleSheet.absoluteFill, sheetStyles.overlay, props.overlayStyle]}>
        <Pressable
          testID="bottom_sheet.overlay"
          aria-hidden
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={canClose ? close : undefined}
        />
      </View>
      <View
        ref={panel}
        testID="bottom_sheet"
        role="dialog"
        aria-label={spoken('details')}
        aria-modal={!isLeaving}
        style={[styles.panel, sheetStyles.panel, { height }, !isOutside && styles.clipped, props.modalStyle]}
      >
        <Pressable
          ref={handle}
          testID="bottom_sheet.handle"
          aria-label={spoken('close')}
          role="button"
          onPress={close}
          style={[styles.handle, isOutside && styles.outside]}
        >
          <View style={[sheetStyles.handle, props.handleStyle]} />
        </Pressable>
        {HeaderComponent}
        <SheetContent {...props} />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    marginHorizontal: 'auto',
    maxWidth: maxColumnWidth,
    maxHeight: `calc(100% - ${topGap}px)` as '100%',
    paddingTop: 24,
  },
  handle: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    cursor: 'pointer',
  },
  outside: { top: -24 },
  clipped: { overflow: 'hidden' },
});
