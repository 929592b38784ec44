/** Keeps those who want to hear of something, and tells them. */
export function createListeners<Value = void>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    tell: (value: Value) => {
      for (const listener of listeners) listener(value);
    },
    /** Returns what ends the listening, so that an effect can return it as it stands. */
    add: (listener: (value: Value) => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    isHeard: () => listeners.size > 0,
  };
}
