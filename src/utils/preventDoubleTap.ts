/** Drops the taps that come within the window after one that was let through. */
export function preventDoubleTap<Values extends unknown[]>(
  handler: (...values: Values) => unknown,
  window = 300,
) {
  let isReady = true;
  return (...values: Values) => {
    if (!isReady) return;
    isReady = false;
    setTimeout(() => {
      isReady = true;
    }, window);
    handler(...values);
  };
}
