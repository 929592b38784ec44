import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react';

import { LoadingScreen } from '../components/frame/LoadingScreen';

// oxlint-disable-next-line typescript/no-explicit-any -- a screen takes what its navigator gives: `navigation`, `route`
type Screen = ComponentType<any>;

export interface LazyScreen {
  component: Screen;
  /** Fetches the code before the screen is opened. Never rejects. */
  preload: () => Promise<void>;
  /** Whether its code is there: the screen opens at once. */
  isReady: () => boolean;
}

/** What a navigator shows in place of a screen whose code still comes: the screen's own shape. */
export const Meanwhile = createContext<ReactNode>(undefined);

/** A screen whose code is fetched when it is first opened, or earlier by `preload`. */
export function lazyScreen(load: () => Promise<Screen>): LazyScreen {
  let ready: Screen | undefined;
  let loading: Promise<void> | undefined;

  const preload = () =>
    (loading ??= load().then(
      (screen) => void (ready = screen),
      () => void (loading = undefined), // the next call tries again
    ));

  // Not React.lazy: React keeps what Suspense shows meanwhile on screen for at least 300 ms.
  function Lazy(props: object) {
    const [code, setCode] = useState(() => ({ Screen: ready, failed: false }));
    const open = () => void preload().then(() => setCode({ Screen: ready, failed: !ready }));
    useEffect(() => {
      if (!code.Screen && !code.failed) open();
    });
    const meanwhile = use(Meanwhile);
    if (code.Screen) return <code.Screen {...props} />;
    if (meanwhile && !code.failed) return meanwhile;
    return <LoadingScreen retry={code.failed ? open : undefined} />;
  }

  return { component: Lazy, preload, isReady: () => ready !== undefined };
}
