import { isRefusal } from '../utils/isRefusal';
import { timeOut } from '../utils/timeOut';
import { useNetworkStore } from './networkStore';

/** Before something is asked again that a connected device got no answer to. */
const pause = 5000;

const whenConnected = () =>
  new Promise<void>((resolve) => {
    if (useNetworkStore.getState().isInternetReachable) return resolve();
    const end = useNetworkStore.subscribe(({ isInternetReachable }) => {
      if (!isInternetReachable) return;
      end();
      resolve();
    });
  });

/**
 * Asks until the service answers, and waits meanwhile for the connection. Resolves with nothing as soon as the answer is
 * wanted no more, rejects with what the service refuses.
 */
export async function untilAnswered<Answer>(ask: () => Promise<Answer>, isWanted: () => boolean) {
  for (;;) {
    await whenConnected();
    if (!isWanted()) return undefined;
    try {
      const answer = await ask();
      return isWanted() ? answer : undefined;
    } catch (failure) {
      if (!isWanted()) return undefined;
      if (failure instanceof Error || isRefusal(failure)) throw failure;
    }
    await timeOut(pause);
  }
}
