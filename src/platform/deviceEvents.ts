type Listener = (value: never) => void;

const listeners = new Map<string, Set<Listener>>();

/** Named events that any part of the app may raise and hear, such as a press on a tab. */
export const deviceEvents = {
  emit: (name: string, value?: unknown) => {
    for (const listener of listeners.get(name) ?? []) listener(value as never);
  },
  isHeard: (name: string) => Boolean(listeners.get(name)?.size),
  /** Returns what takes the listener away again, so that an effect can return it as it stands. */
  on: <Value = void>(name: string, listener: (value: Value) => void) => {
    const heard = listeners.get(name) ?? new Set();
    listeners.set(name, heard.add(listener));
    return () => {
      heard.delete(listener);
    };
  },
};
