import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ImageZoomableProps } from './ImageZoomable';
import { doubleTapped, drawnSize, pinched, type Point, settled, swipeOf, unzoomed, type Zoom } from './zoom';
import { ZoomedPicture } from './ZoomedPicture';

/** Milliseconds in which a second tap makes a double one. */
const secondTap = 250;
const still = 5;

const middleOf = ([one, other = one]: Point[]): Point => ({
  x: (one!.x + other!.x) / 2,
  y: (one!.y + other!.y) / 2,
});
const distanceOf = ([one, other = one]: Point[]) => Math.hypot(one!.x - other!.x, one!.y - other!.y);

/** A picture that two fingers, a touchpad or a double tap zoom, and that one finger or the mouse then moves. */
export function ImageZoomable(props: ImageZoomableProps) {
  const { page, ratio, maxScale = 3, imageProps, label, isZoomed } = props;
  const { onPressTap, onLongPressTap, onZoomChange, onSwipe } = props;
  const frame = useRef<ComponentRef<typeof View>>(null);
  const picture = useRef<ComponentRef<typeof View>>(null);
  const zoom = useRef<Zoom>(unzoomed);
  const drawn = drawnSize(page, ratio);

  const move = useEffectEvent((to: Zoom, glides = false) => {
    const wasZoomed = zoom.current.scale !== 1;
    zoom.current = to;
    const { style } = picture.current as unknown as HTMLElement;
    style.transition = glides ? 'transform 0.3s' : '';
    style.transform = `translate(${to.x}px, ${to.y}px) scale(${to.scale})`;
    if (wasZoomed !== (to.scale !== 1)) onZoomChange?.(!wasZoomed);
  });
  const rest = useEffectEvent(() => move(settled(zoom.current, page, drawn, maxScale), true));
  const swipe = useEffectEvent((travel: number) => {
    const isToLeft = zoom.current.scale === 1 ? swipeOf(travel) : undefined;
    if (isToLeft !== undefined) onSwipe?.(isToLeft);
  });
  const press = useEffectEvent(() => onPressTap?.());
  const holdDown = useEffectEvent(() => onLongPressTap?.());
  const toggle = useEffectEvent((at: Point) =>
    move(doubleTapped(zoom.current, at, page, drawn, maxScale), true),
  );

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const ending = new AbortController();
    const { signal } = ending;
    const active = { passive: false, signal };
    let before = { zoom: unzoomed, points: [] as Point[] };
    let tapped: ReturnType<typeof setTimeout> | undefined;
    let resting: ReturnType<typeof setTimeout> | undefined;

    const toPoint = ({ clientX, clientY }: { clientX: number; clientY: number }): Point => {
      const { left, top, width, height } = element.getBoundingClientRect();
      return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
    };
    const begin = (points: Point[]) => {
      before = { zoom: zoom.current, points };
    };
    const follow = (points: Point[]) => {
      const stretch = points.length > 1 ? distanceOf(points) / distanceOf(before.points) : 1;
      move(pinched(before.zoom, middleOf(before.points), middleOf(points), stretch));
    };

    const onTouches = ({ touches }: TouchEvent) => begin([...touches].slice(0, 2).map(toPoint));
    element.addEventListener('touchstart', onTouches, active);
    element.addEventListener(
      'touchmove',
      (event) => {
        if (event.touches.length < 2 && zoom.current.scale === 1) return; // the pager's
        if (event.cancelable) event.preventDefault();
        event.stopPropagation();
        follow([...event.touches].slice(0, 2).map(toPoint));
      },
      active,
    );
    for (const name of ['touchend', 'touchcancel'] as const) {
      element.addEventListener(
        name,
        (event) => {
          if (event.touches.length) onTouches(event);
          else if (zoom.current.scale !== 1) rest();
          else swipe(toPoint(event.changedTouches[0]!).x - before.points[0]!.x);
        },
        active,
      );
    }

    element.addEventListener(
      'mousedown',
      (event) => {
        if (event.button !== 0 || zoom.current.scale === 1) return;
        event.preventDefault();
        event.stopPropagation(); // the pager's own drag
        begin([toPoint(event)]);
        const dragging = new AbortController();
        const options = { signal: AbortSignal.any([signal, dragging.signal]) };
        window.addEventListener('mousemove', (moved) => follow([toPoint(moved)]), options);
        window.addEventListener(
          'mouseup',
          () => {
            dragging.abort();
            rest();
          },
          options,
        );
      },
      active,
    );
    // Touchpads send a pinch as a wheel that turns while Control is held.
    element.addEventListener(
      'wheel',
      (event) => {
        if (!event.ctrlKey) return;
        event.preventDefault();
        begin([toPoint(event)]);
        move(pinched(before.zoom, before.points[0]!, before.points[0]!, 1 - event.deltaY / 100));
        clearTimeout(resting);
        resting = setTimeout(rest, 150);
      },
      active,
    );
    let pressedAt: Point = { x: 0, y: 0 };
    element.addEventListener('pointerdown', (event) => (pressedAt = toPoint(event)), { signal });
    element.addEventListener(
      'pointerup',
      (event) => {
        if (event.pointerType === 'mouse') swipe(toPoint(event).x - pressedAt.x);
      },
      { signal },
    );
    element.addEventListener(
      'click',
      (event) => {
        const at = toPoint(event);
        if (distanceOf([at, pressedAt]) > still) return; // the end of a drag
        if (tapped) {
          clearTimeout(tapped);
          tapped = undefined;
          toggle(at);
        } else {
          tapped = setTimeout(() => {
            tapped = undefined;
            press();
          }, secondTap);
        }
      },
      { signal },
    );
    element.addEventListener('contextmenu', () => holdDown(), { signal });
    return () => {
      ending.abort();
      clearTimeout(tapped);
      clearTimeout(resting);
    };
  }, []);

  return (
    <View ref={frame} role="img" aria-label={label} style={[styles.page, page]}>
      <View ref={picture} style={StyleSheet.absoluteFill}>
        <ZoomedPicture imageProps={imageProps} page={page} isZoomed={isZoomed} loader={props.loader} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Sideways the browser turns the pages; everything else comes here.
  page: { overflow: 'hidden', touchAction: 'pan-x' } as object,
});
