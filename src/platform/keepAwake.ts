import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

import { randomUUID } from './randomId';

/** The phone doesn't lock itself while this runs: an iPhone would cut off what is on its way. */
export async function whileAwake<Result>(run: () => Promise<Result>) {
  const name = randomUUID();
  void activateKeepAwakeAsync(name).catch(() => undefined);
  try {
    return await run();
  } finally {
    void deactivateKeepAwake(name).catch(() => undefined);
  }
}
