// The gestures that the app draws by itself. Android asks them before its own lists.
import type { Module, System } from './native.ts';
import type { Screen, View } from './screen.ts';

interface Gesture {
  name: string;
  config: { enabled?: boolean; activeOffsetXStart?: number; activeOffsetYStart?: number };
  view?: number;
  /** Those that go on beside it. */
  beside: number[];
}

/** What the library calls them. */
const touchEvents = { down: 1, move: 2, up: 3, cancel: 4 };
const states = { began: 2, active: 4 };

export function createGestures(system: System, { boxOf, pathTo, emit }: Screen) {
  const gestures = new Map<number, Gesture>();
  const active = new Set<number>();
  const change = (tag: number, changes: Partial<Gesture>) => {
    const gesture = gestures.get(tag);
    if (gesture) Object.assign(gesture, changes);
  };
  const configure = (tag: number, config: Gesture['config']) => change(tag, { config });
  const module: Module = {
    installUIRuntimeBindings: () => true,
    createGestureHandler: (name: string, tag: number, config: Gesture['config']) =>
      void gestures.set(tag, { name, config, beside: [] }),
    setGestureHandlerConfig: configure,
    updateGestureHandlerConfig: configure,
    configureRelations: (tag: number, { simultaneousHandlers = [] }: { simultaneousHandlers?: number[] }) =>
      change(tag, { beside: simultaneousHandlers }),
    attachGestureHandler: (tag: number, view: number) => change(tag, { view }),
    dropGestureHandler: (tag: number) => void gestures.delete(tag),
  };

  const isUpright = ({ name }: View) => name === 'RCTScrollView';
  const canMove = (list: View) => boxOf(list.children.at(-1)!).height > boxOf(list).height + 1;

  return {
    module,
    /** How a gesture that judges touches by itself says what it has come to. */
    setState(tag: number, state: number) {
      if (state === states.active) active.add(tag);
      else active.delete(tag);
    },
    /** Tells them of a finger on a view. Returns whether one of them has taken it: then the app's press is over. */
    tellOf(finger: keyof typeof touchEvents, view: View, absoluteX: number, absoluteY: number) {
      const judges = pathTo(view).flatMap((detector) =>
        ((detector.props.handlerTags ?? []) as number[])
          .filter((tag) => gestures.get(tag)?.name === 'ManualGestureHandler')
          .map((handlerTag) => ({ detector, handlerTag })),
      );
      for (const { detector, handlerTag } of judges) {
        const { x, y } = boxOf(detector);
        const touches = [{ id: 0, x: absoluteX - x, y: absoluteY - y, absoluteX, absoluteY }];
        emit(detector, 'topGestureHandlerReanimatedTouchEvent', {
          handlerTag,
          state: active.has(handlerTag) ? states.active : states.began,
          eventType: touchEvents[finger],
          numberOfTouches: 1,
          allTouches: touches,
          changedTouches: touches,
        });
      }
      return judges.some(({ handlerTag }) => active.has(handlerTag));
    },
    /** Who moves in place of a list that one pulls: the list or a sheet around it. */
    takesDragOf(list: View): string | undefined {
      if (system === 'ios' || !isUpright(list)) return undefined;
      const around = pathTo(list).slice(0, -1);
      const own = boxOf(list);
      for (const parent of around.toReversed()) {
        const { x, width } = boxOf(parent);
        if (own.x < x || own.x + own.width > x + width + 1) return 'what it lies beside';
        if (parent.props.transform) break; // it brings all that it holds into view
      }
      const native = [...gestures].filter(([, { view }]) => view === list.tag).map(([tag]) => tag);
      for (const [tag, { name, config, view, beside }] of gestures) {
        const isSideways = config.activeOffsetXStart !== undefined && config.activeOffsetYStart === undefined;
        if (name !== 'PanGestureHandler' || config.enabled === false || isSideways) continue;
        if (!around.some((one) => one.tag === view)) continue;
        if (!native.some((one) => beside.includes(one) || gestures.get(one)!.beside.includes(tag)))
          return 'a gesture around it';
      }
      const isHeard = list.props.nestedScrollEnabled === true;
      return !isHeard && around.some((one) => isUpright(one) && canMove(one))
        ? 'the list around it'
        : undefined;
    },
  };
}
export type Gestures = ReturnType<typeof createGestures>;
