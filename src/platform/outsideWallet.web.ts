import { createListeners } from '../utils/listeners';
import type { openOutsideWallet as open } from './outsideWallet';
import type { OutsideWallet } from './outsideWalletTypes';
import { keptValues, offer } from './standIns';

const kept = keptValues<number | string | undefined>('outsideWallet');
let willDecline = false;

offer('outsideWallet', {
  /** `choose(2)`: switches to another of its accounts, which are counted from 0. */
  choose: (account: number) => kept.set('account', account),
  /** The next request is declined. */
  decline: () => (willDecline = true),
  /** As when the member ends the connection in the wallet app. */
  terminate: () => kept.set('status', 'terminated'),
  clear: kept.clear,
});

async function start(): Promise<OutsideWallet> {
  const { getAddress, id, Wallet } = await import('ethers');
  const accounts = Array.from({ length: 5 }, (_, place) => new Wallet(id(`outside wallet ${place}`)));
  const chosen = () => accounts[Number(kept.read().account ?? 0) % accounts.length]!;
  const isConnected = () => kept.read().status === 'linked';
  const connect = (account = Number(kept.read().account ?? 0)) => {
    kept.set('account', account);
    kept.set('status', 'linked');
    return [chosen().address.toLowerCase()];
  };
  const answers: Record<string, (...params: never[]) => unknown> = {
    eth_requestAccounts: () => connect(),
    eth_accounts: () => (isConnected() ? connect() : []),
    // There, one picks the next account.
    wallet_requestPermissions: () => [
      {
        parentCapability: 'eth_accounts',
        caveats: [
          { type: 'restrictReturnedAccounts', value: connect(Number(kept.read().account ?? -1) + 1) },
        ],
      },
    ],
    personal_sign: (text: string, address: string) =>
      accounts.find((account) => account.address === getAddress(address))!.signMessage(text),
  };
  const listeners = createListeners();
  kept.onChange(listeners.tell);
  return {
    request: async <Answer>(method: string, params: unknown[] = []) => {
      if (willDecline && method !== 'eth_accounts') {
        willDecline = false;
        throw Object.assign(new Error('The member declined the request.'), { code: 4001 });
      }
      return (await answers[method]!(...(params as never[]))) as Answer;
    },
    read: () => ({
      account: isConnected() ? chosen().address.toLowerCase() : undefined,
      connectionStatus: String(kept.read().status ?? 'disconnected'),
    }),
    onChange: listeners.add,
    end: async () => kept.set('status', undefined),
  };
}

let opening: Promise<OutsideWallet> | undefined;

/** A wallet in the browser, with a few accounts of its own: it signs what it is asked to. */
export const openOutsideWallet: typeof open = () => (opening ??= start());
