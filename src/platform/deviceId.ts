import { randomUUID } from './randomId';
import { secureStore } from './secureStore';

const name = 'deviceId';

/**
 * Names this installation to the services, the same until the app is removed. Backups leave out the key
 * of the store that it lies in: another phone gets a name of its own, and so its own pushes.
 */
export function getDeviceId() {
  const known = secureStore.get(name);
  if (known) return known;
  const made = randomUUID();
  secureStore.set(name, made);
  return made;
}
