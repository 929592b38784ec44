import { JsonRpcProvider, type TransactionRequest, Wallet } from 'ethers';
import { vi } from 'vitest';

import { ownerKeyOf } from '../backend/chain/wallets.ts';
import type { Backend } from '../backend/server.ts';
import { password } from '../backend/world/people.ts';
import { apiPorts } from '../src/api/ports';
import { apiProviders } from '../src/api/providers';
import { walletChain } from '../src/wallet-core/account/constants';
import { createQavSmartAccount } from '../src/wallet-core/account/QavSmartAccount';
import { createQavSmartAccountClient } from '../src/wallet-core/account/QavSmartAccountClient';
import { createWalletHttpClient } from '../src/wallet-core/account/walletHttpClient';
import { client as askBackend } from './client.ts';

/** The account of a member who begins with a wallet, which is open and answers without pauses. */
export async function openAccount({ url, chain }: Backend, email = 'grace@example.com') {
  await chain.open(); // on a busy machine this takes longer than the app waits for an answer
  const { data } = await askBackend(url).post('/v1/auth/public/login', { email, password });
  const idToken = data.id_token as string;
  const claims = JSON.parse(atob(idToken.split('.')[1]!)) as { sub: string };
  const session = {
    userId: claims.sub,
    idToken,
    refreshToken: '',
    accessToken: '',
    username: '',
    expiration: 0,
  };
  apiPorts.session = () => session;
  const httpClient = createWalletHttpClient({
    provider: apiProviders.orveWallet,
    useRetry: true,
    useCamelCase: true,
  });
  const client = createQavSmartAccountClient({ endpoint: `${url}/v1/wallet`, httpClient });
  const key = new Wallet(ownerKeyOf(claims.sub));
  const lock = { isLocked: false };
  const signer = {
    getAddress: () => Promise.resolve(lock.isLocked ? null : key.address),
    getWalletInfo: () => client.getWallet(),
    signMessage: (message: Uint8Array) => key.signMessage(message),
  };
  const options = { chain: walletChain(), client, signer, simulationPause: 0, followTime: 2000 };
  const account = await createQavSmartAccount(idToken, options);
  return { account, client, lock, userId: claims.sub };
}

/** A chain node that answers reads as it likes, until `mockRestore`: with a text of its own, or to another question. */
export function lieAboutChain(lie: (request: TransactionRequest) => TransactionRequest | string) {
  const ask = Reflect.get(JsonRpcProvider.prototype, 'call') as JsonRpcProvider['call'];
  return vi.spyOn(JsonRpcProvider.prototype, 'call').mockImplementation(function answer(
    this: JsonRpcProvider,
    request,
  ) {
    const told = lie(request);
    return typeof told === 'string' ? Promise.resolve(told) : ask.call(this, told);
  });
}
