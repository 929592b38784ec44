import { AppState } from 'react-native';

import { getEnv } from '../config/env';
import { createListeners } from '../utils/listeners';
import { links } from './links';
import { connectionStorage, lastAccount } from './metamask/connectionStorage';
import type { OutsideWallet } from './outsideWalletTypes';

/** The kit can ask for the wallet app at any time; only what the member has just pressed may open it. */
const openDeeplink = (link: string) => {
  if (AppState.currentState === 'active') void links.open(link).catch(() => undefined);
};

/** The kit's streams expect this of Node, wherever they run. */
function addNextTick() {
  const { process } = globalThis as { process?: { nextTick?: unknown } };
  if (!process) return;
  process.nextTick ??= (run: (...values: unknown[]) => void, ...values: unknown[]) =>
    queueMicrotask(() => run(...values));
}

async function start(): Promise<OutsideWallet> {
  addNextTick();
  const { MetaMaskSDK, MetaMaskSDKEvent } = await import('@metamask/sdk');
  const sdk = new MetaMaskSDK({
    communicationServerUrl: getEnv('COMM_SERVER_URL') || undefined,
    infuraAPIKey: getEnv('INFURA_API_KEY') || undefined,
    readonlyRPCMap: { '0x539': getEnv('NEXT_PUBLIC_PROVIDER_RPCURL') ?? '' },
    dappMetadata: { name: getEnv('APP_NAME') ?? '', url: getEnv('PUBLIC_WEB_URL') },
    logging: { developerMode: false, plaintext: false },
    storage: { enabled: true, storageManager: connectionStorage },
    i18nOptions: { enabled: true },
    checkInstallationImmediately: false,
    // What members do here is not told to others.
    enableAnalytics: false,
    useDeeplink: true,
    openDeeplink,
  });
  await sdk.init();
  const provider = () => {
    const found = sdk.getProvider();
    if (!found) throw new Error('MetaMask can’t be reached.');
    return found;
  };
  const listeners = createListeners();
  let connectionStatus: string | undefined = sdk.getWalletStatus();
  let isEnding = false;
  sdk.on(MetaMaskSDKEvent.ConnectionStatus, (status: unknown) => {
    // The kit says "terminated", which members are only told when it wasn't the app that ended it.
    connectionStatus = isEnding ? 'disconnected' : String(status);
    listeners.tell();
  });
  sdk.getProvider()?.on('accountsChanged', () => listeners.tell());
  return {
    request: async <Answer>(method: string, params: unknown[] = []) =>
      (await provider().request<Answer>({ method, params })) as Answer,
    read: () => ({
      account: sdk.getProvider()?.getSelectedAddress() ?? lastAccount(),
      connectionStatus,
    }),
    onChange: listeners.add,
    end: async () => {
      isEnding = true;
      await sdk.terminate().finally(() => (isEnding = false));
    },
  };
}

let opening: Promise<OutsideWallet> | undefined;

/** Reaches the MetaMask app on this phone. Its kit is large, and comes only for who links a wallet. */
export function openOutsideWallet() {
  opening ??= start().catch((error: unknown) => {
    opening = undefined; // the next one who asks tries again
    throw error;
  });
  return opening;
}
