import { createListeners } from '../utils/listeners';
import { keyValue } from './keyValue';

/** Where a developer steers, in the browser's console, what a phone and its vendors would do. */
const controls: Record<string, object> = ((globalThis as { standIns?: Record<string, object> }).standIns ??=
  {});

/** `standIns.push.deliver({ … })` is what `offer('push', { deliver })` makes possible. */
export function offer<Controls extends object>(name: string, offered: Controls) {
  controls[name] = offered;
  return offered;
}

/** Values that a developer has set. They stay until they are cleared, also over a reload. */
export function keptValues<Value>(name: string) {
  const key = `standIn:${name}`;
  let values = JSON.parse(keyValue.get(key) ?? '{}') as Record<string, Value>;
  const listeners = createListeners();
  const write = (changed: Record<string, Value>) => {
    values = changed;
    keyValue.set(key, JSON.stringify(values));
    listeners.tell();
  };
  return {
    read: () => values,
    set: (item: string, value: Value) => write({ ...values, [item]: value }),
    clear: () => write({}),
    onChange: listeners.add,
  };
}
