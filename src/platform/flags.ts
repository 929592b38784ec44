import { GrowthBook } from '@growthbook/growthbook';

export type FlagAttributes = Record<string, string | boolean | undefined>;

interface FlagOptions {
  address: string;
  clientKey: string;
  attributes: FlagAttributes;
}

/** Asks the flag service which features are on for this member. Everything is off until it has answered. */
export function createFlagClient({ address, clientKey, attributes }: FlagOptions) {
  const service = new GrowthBook({ apiHost: address, clientKey, attributes, enableDevMode: __DEV__ });
  const listeners = new Set<() => void>();
  service.setRenderer(() => {
    for (const listener of listeners) listener();
  });
  return {
    load: async () => {
      await service.init({ streaming: true });
    },
    isOn: (key: string): boolean => service.isOn(key),
    getAttributes: (): FlagAttributes => service.getAttributes(),
    setAttributes: (all: FlagAttributes) => void service.setAttributes(all),
    /** Returns what ends the listening. */
    onChange: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export type FlagClient = ReturnType<typeof createFlagClient>;
