/**
 * Resolves with nothing after the delay; the wait can't be cancelled.
 */
export const timeOut = (milliseconds = 100) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds);
  });
