type Handler = (error: unknown, isFatal?: boolean) => void;

interface ErrorUtils {
  getGlobalHandler: () => Handler;
  setGlobalHandler: (handler: Handler) => void;
}

/**
 * Hears every script error that nobody caught. The system hears of those that the app can't answer for: it shows an
 * error page in development, and reports and ends an app that would stand still.
 */
export function onUncaughtError(handler: Handler, isAnswered: () => boolean) {
  const { ErrorUtils: service } = globalThis as unknown as { ErrorUtils: ErrorUtils };
  const before = service.getGlobalHandler();
  service.setGlobalHandler((error, isFatal) => {
    const isLeftToSystem = !isAnswered();
    try {
      handler(error, isFatal);
    } finally {
      if (isLeftToSystem) before(error, isFatal);
    }
  });
}
