// Which of React's views the systems really draw, and which of them takes a finger.
import type { System } from './native.ts';
import type { Box, View } from './screen.ts';

/** What a view hears of by itself. */
const hearing = /^on(Touch|Pointer|Click|.*PointerCapture|.*Responder)/;
const isSet = (value: unknown) => value !== undefined && value !== null && value !== false && value !== '';
const isColour = (value: unknown) => isSet(value) && value !== 'transparent' && value !== 0;

/** Holds its own order of what lies above what. Other views give their children to the view around them. */
function formsContext({ name, props }: View, system: System) {
  if (name !== 'RCTView') return true;
  const { pointerEvents, opacity, zIndex, display, overflow, transform, importantForAccessibility } = props;
  return (
    props.collapsable === false ||
    pointerEvents === 'none' ||
    pointerEvents === 'box-only' ||
    display === 'none' ||
    (isSet(opacity) && opacity !== 1) ||
    (Array.isArray(transform) && transform.length > 0) ||
    isSet(zIndex) ||
    (isSet(overflow) && overflow !== 'visible') ||
    (isSet(importantForAccessibility) && importantForAccessibility !== 'auto') ||
    ['nativeID', 'accessible', 'shadowColor', 'accessibilityElementsHidden', 'accessibilityViewIsModal'].some(
      (prop) => isSet(props[prop]),
    ) ||
    isSet(props.removeClippedSubviews) ||
    (system === 'android' && isSet(props.elevation) && props.elevation !== 0) ||
    Object.keys(props).some((prop) => hearing.test(prop) && isSet(props[prop]))
  );
}

const formsView = (view: View, system: System) =>
  formsContext(view, system) ||
  isColour(view.props.backgroundColor) ||
  isSet(view.props.testID) ||
  Object.keys(view.props).some((prop) => /^border.*Width$/.test(prop) && isSet(view.props[prop])) ||
  (system === 'android' &&
    ['nativeBackgroundAndroid', 'nativeForegroundAndroid', 'focusable'].some((prop) =>
      isSet(view.props[prop]),
    ));

export function createNativeTree(
  system: System,
  coversChildren: (name: string) => boolean,
  boxOf: (view: View) => Box,
) {
  /** What the system draws into this view, the lowest first. */
  function childrenOf(view: View): View[] {
    const found: View[] = [];
    const collect = ({ children, props }: View) => {
      for (const child of children) {
        const isKept = props.collapsableChildren === false;
        if (isKept || formsView(child, system)) found.push(child);
        if (!isKept && !formsContext(child, system)) collect(child);
      }
    };
    collect(view);
    const order = ({ props }: View) => Number(props.zIndex) || 0;
    return found.sort((one, other) => order(one) - order(other));
  }

  function takerAt(view: View, x: number, y: number): View | undefined {
    const { pointerEvents = 'auto', display, overflow, activityState } = view.props;
    if (pointerEvents === 'none' || display === 'none' || activityState === 0) return undefined;
    const box = boxOf(view);
    const isInside = x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height;
    const clips = (isSet(overflow) && overflow !== 'visible') || view.name.endsWith('ScrollView');
    if (clips && !isInside) return undefined;
    if (pointerEvents !== 'box-only' && !coversChildren(view.name) && !/^RCTText$|^RNSVG/.test(view.name)) {
      for (const child of childrenOf(view).reverse()) {
        const taker = takerAt(child, x, y);
        if (taker) return taker;
      }
    }
    return isInside && pointerEvents !== 'box-none' ? view : undefined;
  }

  return {
    takerAt,
    /** The native views that hold this one, of the path that leads to it. */
    holdersOf: (path: View[]) => {
      const holders: number[] = [];
      for (const [at, view] of path.slice(0, -1).entries()) {
        const isKept = path[at - 1]?.props.collapsableChildren === false;
        if (isKept || formsContext(view, system)) holders.push(view.tag);
      }
      return holders.join();
    },
  };
}
