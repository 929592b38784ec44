import { randomUUID } from './randomId';

import { keyValue } from './keyValue';

const name = 'deviceId';

/** Names this installation to the services, the same until the app is removed. */
export function getDeviceId() {
  const known = keyValue.get(name);
  if (known) return known;
  const made = randomUUID();
  keyValue.set(name, made);
  return made;
}
