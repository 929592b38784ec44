/**
 * Runs the first call for a key at once and the last one made within the following window when it ends.
 * Keys don't hold each other up.
 */
export function throttleByKey<Values extends unknown[]>(
  run: (...values: Values) => unknown,
  window: number,
  keyOf: (...values: Values) => string,
) {
  const waiting = new Map<string, { latest?: Values }>();
  const open = (key: string) => {
    waiting.set(key, {});
    setTimeout(() => {
      const latest = waiting.get(key)?.latest;
      waiting.delete(key);
      if (!latest) return;
      open(key);
      run(...latest);
    }, window);
  };
  return (...values: Values) => {
    const key = keyOf(...values);
    const entry = waiting.get(key);
    if (entry) {
      entry.latest = values;
      return;
    }
    open(key);
    run(...values);
  };
}
