import { sameMember } from '../../api/memberSession';
import { apiProviders } from '../../api/providers';
import { parkUntilRefreshed } from '../../api/sessionRefresh';
import { getEnv } from '../../config/env';
import { WalletError } from '../../wallet-core/account/errors';
import type { QavSmartAccount } from '../../wallet-core/account/QavSmartAccount';
import { createQavSmartAccountClient } from '../../wallet-core/account/QavSmartAccountClient';
import type { TransactionReceiptEvent } from '../../wallet-core/account/receiptEvents';
import { createWalletHttpClient } from '../../wallet-core/account/walletHttpClient';
import type { QavSigner } from '../../wallet-core/signer/QavSigner';
import { whenMemberGoes } from '../ofMember';
import { currentSession } from '../session/authController';

export const walletEndpoint = () => `${getEnv('ORVE_API')}/v1/wallet`;

/** The wallet service. It is asked for each member who comes, so nothing of the chain may be loaded for it. */
export const walletClient = () =>
  createQavSmartAccountClient({
    endpoint: walletEndpoint(),
    httpClient: createWalletHttpClient({
      provider: apiProviders.orveWallet,
      useRetry: true,
      useCamelCase: true,
    }),
  });

/** The signed-in member's id token. */
function requireToken() {
  const token = currentSession()?.idToken;
  if (!token) throw new WalletError('Token not found');
  return token;
}

/** Renews the session of the member who is there now. What they leave behind never goes on in the next one's name. */
function sessionRefresher() {
  const isSame = sameMember();
  return async () => {
    const renewal = isSame() && (await parkUntilRefreshed(currentSession()));
    if (renewal !== 'renewed' || !isSame()) throw new Error('The session could not be renewed');
    return requireToken();
  };
}

let signer: QavSigner | undefined;
let account: Promise<QavSmartAccount> | undefined;

/** The signer, which holds the wallet's key. Its code is large, as the account's is: only for who uses a wallet. */
export async function getSigner() {
  const { createQavSigner } = await import('../../wallet-core/signer/QavSigner');
  return (signer ??= createQavSigner({
    url: walletEndpoint(),
    maxRetries: 3,
    refreshSession: sessionRefresher(),
  }));
}

/** Before whatever asks the wallet service for shards. */
export async function getAuthSigner() {
  const isSame = sameMember();
  const ready = await getSigner();
  if (!isSame()) throw new WalletError('Token not found');
  ready.startSession(requireToken());
  return ready;
}

async function openAccount(token: string) {
  const [{ createQavSmartAccount }, { walletChain }, ready] = await Promise.all([
    import('../../wallet-core/account/QavSmartAccount'),
    import('../../wallet-core/account/constants'),
    getAuthSigner(), // without the token the service would refuse it, and the session be renewed in vain
  ]);
  return createQavSmartAccount(token, { client: walletClient(), signer: ready, chain: walletChain() });
}

/** The member's account on the chain, the same one for all who ask. */
export async function getSmartAccount() {
  const token = requireToken();
  if (account) return account;
  const opening = openAccount(token);
  account = opening;
  // The next one who asks tries again.
  opening.catch(() => {
    if (account === opening) account = undefined;
  });
  return opening;
}

/** Calls once, when a sent operation has ended. What it returns ends the waiting, for a screen that closes before. */
export function followOperation(userOpHash: string, onEnd: (event: TransactionReceiptEvent) => void) {
  let isStopped = false;
  let stop = () => {};
  void account?.then(
    (open) => {
      if (!isStopped) stop = open.onReceipt(userOpHash, onEnd);
    },
    () => undefined,
  );
  return () => {
    isStopped = true;
    stop();
  };
}

/** The key is forgotten with the member, and so is the account. The device's shard stays. */
whenMemberGoes('walletSession', () => {
  void signer?.logout();
  signer = undefined;
  void account?.then((open) => open.disconnect()).catch(() => undefined);
  account = undefined;
});
