import { reloadAppAsync } from 'expo';

import { keyValue } from './keyValue';

const key = 'hasRestarted';

/** Starts the app's scripts anew. */
export const restart = () => {
  keyValue.set(key, 'true');
  void reloadAppAsync().catch(() => undefined);
};

let answer: boolean | undefined;

/** Whether this start was such a one. */
export function hasRestarted() {
  answer ??= keyValue.get(key) !== undefined;
  keyValue.remove(key);
  return answer;
}
