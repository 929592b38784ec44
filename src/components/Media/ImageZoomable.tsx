import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { ImageProps } from '../../baseComponents/Image/Image';
import {
  doubleTapped,
  drawnSize,
  pinched,
  type Point,
  settled,
  type Size,
  swipeOf,
  unzoomed,
  type Zoom,
} from './zoom';
import { type PictureLoaderProps, ZoomedPicture } from './ZoomedPicture';

export interface ImageZoomableProps {
  /** The page that the picture fills. */
  page: Size;
  /** The picture's width by its height, where it is known. */
  ratio?: number;
  maxScale?: number;
  imageProps: ImageProps;
  label?: string;
  onPressTap?: () => void;
  onLongPressTap?: () => void;
  /** A zoomed picture takes the finger for itself: its pager has to rest. */
  onZoomChange?: (isZoomed: boolean) => void;
  /** Whether the picture is zoomed, as `onZoomChange` has told. */
  isZoomed: boolean;
  /** Told of a finger or mouse that went sideways over the whole picture. Leave it out inside a pager. */
  onSwipe?: (isToLeft: boolean) => void;
  loader?: PictureLoaderProps;
}

/** A picture that two fingers or a double tap zoom, and that one finger then moves. */
export function ImageZoomable(props: ImageZoomableProps) {
  const { page, ratio, maxScale = 3, imageProps, label, isZoomed } = props;
  const { onPressTap, onLongPressTap, onZoomChange, onSwipe } = props;
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const before = useSharedValue<Zoom>(unzoomed);
  const from = useSharedValue<Point>({ x: 0, y: 0 });
  const drawn = drawnSize(page, ratio);

  const tell = (zoomed: boolean) => onZoomChange?.(zoomed);
  useAnimatedReaction(
    () => scale.value !== 1,
    (now, last) => {
      if (last !== null && now !== last) scheduleOnRN(tell, now);
    },
  );

  const swipe = (travel: number) => {
    const isToLeft = swipeOf(travel);
    if (isToLeft !== undefined) onSwipe?.(isToLeft);
  };

  const read = (): Zoom => {
    'worklet';
    return { scale: scale.value, x: x.value, y: y.value };
  };
  const glide = (to: Zoom) => {
    'worklet';
    scale.value = withTiming(to.scale);
    x.value = withTiming(to.x);
    y.value = withTiming(to.y);
  };
  const fromMiddle = (at: Point): Point => {
    'worklet';
    return { x: at.x - page.width / 2, y: at.y - page.height / 2 };
  };

  const pinch = Gesture.Pinch()
    .onStart(({ focalX, focalY }) => {
      before.value = read();
      from.value = fromMiddle({ x: focalX, y: focalY });
    })
    .onUpdate(({ scale: stretch, focalX, focalY, numberOfPointers }) => {
      if (numberOfPointers < 2) return; // the middle jumps when the first finger leaves
      const next = pinched(before.value, from.value, fromMiddle({ x: focalX, y: focalY }), stretch);
      scale.value = next.scale;
      x.value = next.x;
      y.value = next.y;
    })
    .onEnd(() => glide(settled(read(), page, drawn, maxScale)));
  const pan = Gesture.Pan()
    .enabled(isZoomed || Boolean(onSwipe))
    .maxPointers(1)
    .onStart(() => {
      before.value = read();
    })
    .onUpdate(({ translationX, translationY }) => {
      if (scale.value <= 1) return;
      x.value = before.value.x + translationX;
      y.value = before.value.y + translationY;
    })
    .onEnd(({ translationX }) => {
      if (scale.value === 1) scheduleOnRN(swipe, translationX);
      else glide(settled(read(), page, drawn, maxScale));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((at) => glide(doubleTapped(read(), fromMiddle(at), page, drawn, maxScale)));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .onEnd(() => onPressTap?.());
  const longPress = Gesture.LongPress()
    .runOnJS(true)
    .onStart(() => onLongPressTap?.());

  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, Gesture.Exclusive(doubleTap, longPress, tap))}>
      <View
        accessible
        role="img"
        aria-label={label}
        onAccessibilityTap={onPressTap}
        style={[styles.page, page]}
      >
        <Animated.View style={[StyleSheet.absoluteFill, place]}>
          <ZoomedPicture imageProps={imageProps} page={page} isZoomed={isZoomed} loader={props.loader} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ page: { overflow: 'hidden' } });
