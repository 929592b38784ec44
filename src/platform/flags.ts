import { GrowthBook } from '@growthbook/growthbook';

import { createListeners } from '../utils/listeners';

export type FlagAttributes = Record<string, string | boolean | undefined>;

const pollingInterval = 60_000;

interface FlagOptions {
  address: string;
  clientKey: string;
  attributes: FlagAttributes;
}

/** Asks the flag service which features are on for this member. Everything is off until it has answered. */
export function createFlagClient({ address, clientKey, attributes }: FlagOptions) {
  const service = new GrowthBook({ apiHost: address, clientKey, attributes, enableDevMode: true });
  const listeners = createListeners();
  service.setRenderer(listeners.tell);
  return {
    load: async () => {
      // Phones' scripts can't hold an event stream open, so changes are asked for.
      await service.init({ pollingInterval });
    },
    isOn: (key: string): boolean => service.isOn(key),
    getAttributes: (): FlagAttributes => service.getAttributes(),
    setAttributes: (all: FlagAttributes) => void service.setAttributes(all),
    /** Returns what ends the listening. */
    onChange: listeners.add,
  };
}
