/** What stands in for a part of the phone or for a vendor: see `src/platform/standIns.ts`. */
export const standIn = <Controls>(name: string) =>
  (globalThis as unknown as { standIns: Record<string, Controls> }).standIns[name]!;

export const flagSwitches = () =>
  standIn<{ set: (key: string, isOn: boolean) => void; clear: () => void }>('flags');
