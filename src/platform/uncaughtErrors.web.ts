import type { onUncaughtError as onPhone } from './uncaughtErrors';

/** A page survives what an event handler throws. What breaks the drawing reaches `Recovery` instead. */
export const onUncaughtError: typeof onPhone = (handler) =>
  globalThis.addEventListener?.('error', ({ error }) => handler(error, false));
