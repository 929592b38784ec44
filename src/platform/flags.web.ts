import { createListeners } from '../utils/listeners';
import type { createFlagClient as createPhoneClient, FlagAttributes } from './flags';
import { keptValues, offer } from './standIns';

/** All features are on but campaigns, unless a developer says otherwise: `standIns.flags.set('qav-wallet', false)`. */
const switched = offer('flags', keptValues<boolean>('flags'));

export const createFlagClient: typeof createPhoneClient = ({ attributes }) => {
  let [current, isLoaded]: [FlagAttributes, boolean] = [attributes, false];
  const listeners = createListeners();
  switched.onChange(listeners.tell);
  return {
    load: () => {
      isLoaded = true;
      listeners.tell();
      return Promise.resolve();
    },
    isOn: (key) => isLoaded && (switched.read()[key] ?? !key.startsWith('airdrop')),
    getAttributes: () => current,
    setAttributes: (all) => {
      current = all;
    },
    onChange: listeners.add,
  };
};
