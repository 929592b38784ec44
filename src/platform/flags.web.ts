import type { createFlagClient as createPhoneClient, FlagAttributes } from './flags';
import { keptValues, offer } from './standIns';

/** All features are on, unless a developer says otherwise: `standIns.flags.set('qav-wallet', false)`. */
const switched = offer('flags', keptValues<boolean>('flags'));

export const createFlagClient: typeof createPhoneClient = ({ attributes }) => {
  let [current, isLoaded]: [FlagAttributes, boolean] = [attributes, false];
  const listeners = new Set<() => void>();
  const changed = () => {
    for (const listener of listeners) listener();
  };
  switched.onChange(changed);
  return {
    load: () => {
      isLoaded = true;
      changed();
      return Promise.resolve();
    },
    isOn: (key) => isLoaded && (switched.read()[key] ?? true),
    getAttributes: () => current,
    setAttributes: (all) => {
      current = all;
    },
    onChange: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
};
