import { createListeners } from '../utils/listeners';

const listeners = new Map<string, ReturnType<typeof createListeners<unknown>>>();

/** Named events that any part of the app may raise and hear, such as a press on a tab. */
export const deviceEvents = {
  emit: (name: string, value?: unknown) => {
    listeners.get(name)?.tell(value);
  },
  isHeard: (name: string) => listeners.get(name)?.isHeard() ?? false,
  /** Returns what takes the listener away again, so that an effect can return it as it stands. */
  on: <Value = void>(name: string, listener: (value: Value) => void) => {
    const known = listeners.get(name) ?? createListeners<unknown>();
    listeners.set(name, known);
    return known.add(listener as (value: unknown) => void);
  },
};
