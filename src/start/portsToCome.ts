import { unfilledPorts } from '../utils/ports';

/** The ports whose features are still to be built. Whoever builds one fills its ports, and takes them out here. */
export const portsToCome: Record<string, string> = {
  'navigation.useHasOpenMissions': 'missions: the dot says that some are open, once there is a page for them',
};

/** Throws when a feature has been forgotten: a port that nobody has filled does nothing, and would not tell. */
export function checkPorts() {
  const unfilled = unfilledPorts();
  const forgotten = unfilled.filter((name) => !Object.hasOwn(portsToCome, name));
  const done = Object.keys(portsToCome).filter((name) => !unfilled.includes(name));
  if (forgotten.length) throw new Error(`Nobody fills ${forgotten.join(', ')}: see src/start/connect.ts.`);
  if (done.length) throw new Error(`${done.join(', ')} has been filled: take it out of portsToCome.ts.`);
}
