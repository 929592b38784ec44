type Handler = (error: unknown, isFatal?: boolean) => void;

interface ErrorUtils {
  getGlobalHandler: () => Handler;
  setGlobalHandler: (handler: Handler) => void;
}

/** Hears every script error that nobody caught. While the app is developed its error page shows too. */
export function onUncaughtError(handler: Handler) {
  const { ErrorUtils: service } = globalThis as unknown as { ErrorUtils: ErrorUtils };
  const before = service.getGlobalHandler();
  service.setGlobalHandler((error, isFatal) => {
    handler(error, isFatal);
    if (__DEV__) before(error, isFatal);
  });
}
