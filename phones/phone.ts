// Starts the scripts of a phone's build as a phone does, on an engine without the network, pages and storage of browsers.
import vm from 'node:vm';

import { withoutLacking } from './engine.ts';
import { createFields } from './fields.ts';
import { createFingers } from './fingers.ts';
import { createGestures } from './gestures.ts';
import { type Manifest, phoneModules, Storage } from './modules.ts';
import type { Module, Native, System } from './native.ts';
import { createPages } from './pages.ts';
import { createScreen, textOf, type View } from './screen.ts';
import { workletModules } from './worklets.ts';

export interface PhoneOptions {
  system: System;
  /** What a build for this system exports. */
  app: vm.Script;
  native: Native;
  manifest: Manifest;
  /** That of a phone on which the app ran before. */
  storage?: Storage;
  /** The push message whose tap starts the app. */
  tapped?: object;
  /** What the member doesn't let the app use, such as "CAMERA". */
  refuses?: readonly string[];
}

/** The classes that Expo's native core puts into every runtime. */
const expoClasses = `(() => {
  class EventEmitter {
    listeners = {};
    addListener(name, listener) {
      (this.listeners[name] ??= new Set()).add(listener);
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name, listener) { this.listeners[name]?.delete(listener); }
    removeAllListeners(name) { delete this.listeners[name]; }
    emit(name, ...args) { for (const listener of this.listeners[name] ?? []) listener(...args); }
  }
  class SharedObject extends EventEmitter { release() {} }
  return { EventEmitter, SharedObject, NativeModule: class extends EventEmitter {}, SharedRef: class extends SharedObject {} };
})()`;

/** Looks at the screen before something counts as missing. A busy machine takes longer for them, as for all else. */
const looks = 1000;
const describe = (view: View) =>
  `${view.name} ${view.props.testID ?? view.props.accessibilityLabel ?? textOf(view).slice(0, 40)}`.trim();

export function startPhone({
  system,
  app,
  native,
  manifest,
  storage = new Storage(),
  tapped,
  refuses,
}: PhoneOptions) {
  const screen = createScreen(system, native);
  const faults: string[] = [];
  const onError = (error: any) => void faults.push(String(error?.stack ?? error));

  // A phone that is off runs no timers, and what throws in one belongs to its phone.
  let isOff = false;
  const timer =
    <Timer>(set: (run: () => void, milliseconds?: number) => Timer) =>
    (run: (...args: unknown[]) => void, milliseconds?: number, ...args: unknown[]) =>
      set(() => {
        if (isOff) return;
        try {
          run(...args);
        } catch (error) {
          onError(error);
        }
      }, milliseconds);

  const callable = new Map<string, () => any>();
  const emit = (name: string, event?: unknown) => callable.get('RCTDeviceEventEmitter')!().emit(name, event);
  const pages = createPages(system, screen, callable);
  const context = vm.createContext({
    setTimeout: timer(setTimeout),
    clearTimeout,
    setInterval: timer(setInterval),
    clearInterval,
    requestAnimationFrame: (draw: (time: number) => void) =>
      timer(setTimeout)(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    TextEncoder,
    TextDecoder,
    atob,
    btoa,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook(text: string) {
      if (process.env.DEBUG) console.log(text);
    },
    nativeFabricUIManager: screen.fabric,
    __nativeComponentRegistry__hasComponent: native.hasView,
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: () => unknown) => void callable.set(name, make),
    // Views without a spec: iOS tells of all at once, Android of each when it is asked.
    RN$LegacyInterop_UIManager_getConstants: () =>
      new Proxy({}, { get: (_, name) => (native.hasView(String(name)) ? { NativeProps: {} } : undefined) }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {} }),
  });
  vm.runInContext(withoutLacking, context);
  const global = vm.runInContext('globalThis', context);
  global.global = global;

  // Whoever handles the errors that nobody caught: they are heard here first.
  let errorUtils: any;
  Object.defineProperty(global, 'ErrorUtils', {
    get: () => errorUtils,
    set(service) {
      const { setGlobalHandler } = service;
      service.setGlobalHandler = (handle: (...error: unknown[]) => void) =>
        setGlobalHandler((...error: unknown[]) => {
          onError(error[0]);
          handle(...error);
        });
      errorUtils = service;
    },
  });

  const gestures = createGestures(system, screen);
  const expo = vm.runInContext(expoClasses, context);
  const getViewConfig = (module: string) => ({
    validAttributes: {},
    directEventTypes: Object.fromEntries(
      native.eventsOf(module).map((event) => [`top${event}`, { registrationName: `on${event}` }]),
    ),
  });
  const made = new Map<string, Module | undefined>();
  const moduleOf = (name: string) => {
    if (!made.has(name)) {
      const module = native.module(name, expo);
      made.set(name, module && Object.assign(module, known[name]));
    }
    return made.get(name);
  };
  const modules = new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? moduleOf(name) : undefined) },
  );
  global.__turboModuleProxy = moduleOf;
  global.nativeModuleProxy = modules;
  global.expo = { ...expo, modules, getViewConfig };
  const known: Record<string, Module> = {
    ...phoneModules({ system, manifest, storage, tapped, refuses, screen, global, emit, onError }),
    ...workletModules(context, screen, gestures, onError),
    ...pages.modules,
    RNGestureHandlerModule: gestures.module,
  };

  const fields = createFields(system, screen, emit);
  const fingers = createFingers(screen, gestures);
  app.runInContext(context);
  if (!faults.length) global.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} });

  const until = async <Result>(
    find: () => Result | undefined | false,
    otherwise: string | (() => string),
  ) => {
    for (let left = looks; ; left--) {
      if (faults.length) throw new Error(faults[0]!.split('\n').slice(0, 12).join('\n'));
      const found = find();
      if (found) return found;
      if (!left) {
        const problem = typeof otherwise === 'string' ? otherwise : otherwise();
        throw new Error(`${problem}\nOn screen: ${screen.texts().join(' | ')}`);
      }
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
  };
  /** Waits for something by its test id, label or text. */
  const see = (name: string | RegExp, within?: View) =>
    until(() => screen.find(name, within), `There is no ${name}.`);
  /** Nobody is faster, and sheets need it to slide in. */
  const reflex = async () => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    fields.settle();
  };
  /** With a finger, which meets whatever lies above. */
  const touch = async (name: string | RegExp, within: View | undefined, during: number, down = 0) => {
    await see(name, within);
    await reflex();
    let why = '';
    const reached = await until(
      () => {
        const view = screen.find(name, within);
        why = 'it is disabled'; // as while something is on its way
        if (view?.props.accessibilityState?.disabled) return false;
        const met = view && fingers.reach(view);
        if (met && 'taker' in met) return met;
        why = met?.above ? `${describe(met.above)} lies above it` : 'it lies off the screen';
        if (view) fingers.reveal(view);
        return false;
      },
      () => `${name} can’t be touched: ${why}.`,
    );
    await fingers.touch(reached, during, down);
    fields.tapped(reached.taker);
  };
  return {
    system,
    screen,
    storage,
    faults,
    /** Whether a promise was made by this phone's app. */
    owns: (promise: object) => promise instanceof global.Promise,
    onError,
    turnOff: () => void (isOff = true),
    /** What the system tells the app, such as `url` or `appStateDidChange`. */
    emit,
    mayLead: pages.mayLead,
    until,
    see,
    gone: (name: string | RegExp) => until(() => !screen.find(name), `There still is ${name}.`),
    /** Touches at once what is known to be there. */
    tap: async (view: View) => {
      const met = fingers.reach(view);
      if ('taker' in met) await fingers.touch(met, 20);
    },
    press: (name: string | RegExp, within?: View) => touch(name, within, 20),
    hold: (name: string | RegExp, within?: View) => touch(name, within, 600),
    /** Holds a row until it comes along, and puts it so many points further down. */
    drag: (name: string | RegExp, down: number) => touch(name, undefined, 600, down),
    type: async (name: string, text: string) => {
      const field = await see(name);
      if (!fields.hasCursor(field)) await touch(name, undefined, 20);
      await until(() => fields.hasCursor(field), `${name} does not take the cursor.`);
      await new Promise((resolve) => setTimeout(resolve, 20)); // until the app has drawn the field with it
      if (!fields.hasCursor(field)) throw new Error(`${name} loses the cursor.`);
      fields.type(field, text);
    },
    /** Opens a screen of a member to which no press leads. */
    open: async (route: string, params?: object) => {
      await reflex();
      type Navigation = { navigate?: (stack: string, inner: object) => void };
      type Props = { navigation?: Navigation; route?: { name: string } };
      type Drawn = { return: Drawn | null; memoizedProps?: Props | null } | null | undefined;
      for (const { instance } of screen.shown()) {
        for (let drawn = instance as Drawn; drawn; drawn = drawn.return) {
          const { navigation, route: own } = drawn.memoizedProps ?? {};
          if (own?.name !== 'MainStack' || !navigation?.navigate) continue;
          return navigation.navigate(own.name, { screen: route, params, initial: false });
        }
      }
      throw new Error('Nobody is signed in.');
    },
    /** Waits until a view has this style, also where an animation brings it about. */
    looks: async (name: string, style: Record<string, unknown>) => {
      const seen = () => screen.styleOf(screen.find(name)!);
      await see(name);
      fields.settle();
      await until(
        () =>
          Object.entries(style).every(
            ([key, value]) => JSON.stringify(seen()[key]) === JSON.stringify(value),
          ),
        `${name} does not look like ${JSON.stringify(style)}.`,
      );
    },
    /** Moves a list, by default to its end. */
    scroll: async (name: string, to = Infinity) => {
      const list = await see(name);
      const taker = gestures.takesDragOf(list);
      if (taker) throw new Error(`${name} can’t be scrolled: ${taker} takes the finger.`);
      const endOf = () => {
        const now = screen.find(name)!;
        return Math.max(screen.boxOf(now.children.at(-1)!).height - screen.boxOf(now).height, 0);
      };
      for (let end = -1, turn = 0; turn < 2 && end < Math.min(to, endOf()); turn++) {
        end = endOf(); // the second time that of rows which were not drawn yet
        screen.scroll(screen.find(name)!, { x: 0, y: Math.min(to, end) });
        await reflex();
      }
    },
    /** Pulls down the list that is on screen. */
    pull: () =>
      screen.emit(
        screen.shown().find(({ name }) => /Refresh/.test(name))!,
        'topRefresh',
      ),
    /** The member closes it. On Android the cursor stays. */
    hideKeyboard: () => fields.hide(),
    /** From then on the member types with real keys, and no keyboard comes up. */
    connectKeys: fields.connectKeys,
    /** Android's button, which first closes the keyboard, or a swipe from an iPhone's left edge. */
    back: async () => {
      await reflex();
      if (system === 'android') {
        if (fields.hide()) await reflex();
        return emit('hardwareBackPress');
      }
      const screensOf = ({ children }: View) => children.filter(({ name }) => name === 'RNSScreen');
      const stacks = [...screen.shown()].filter(({ name }) => name === 'RNSScreenStack');
      const front = stacks
        .map(screensOf)
        .findLast(({ length }) => length > 1)!
        .at(-1)!;
      const type = front.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
      screen.emit(front, type, { dismissCount: 1 });
    },
  };
}
export type Phone = ReturnType<typeof startPhone>;
