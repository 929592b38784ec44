import { parseSafe } from '../../utils/parseSafe';
import { secureStore } from '../secureStore';

const parts = ['channel', 'accounts', 'chain'] as const;
type Part = (typeof parts)[number];

const nameOf = (part: Part) => `metamask:${part}`;
const read = <Value>(part: Part) => parseSafe<Value>(secureStore.get(nameOf(part)));
const write = (part: Part, value: unknown) => secureStore.set(nameOf(part), JSON.stringify(value));

/** The account that was chosen when the wallet app last told. */
export const lastAccount = () => read<string[]>('accounts')?.[0];

/** Where the kit of MetaMask keeps its connection, with its key: on phones it has no place of its own for it. */
export const connectionStorage = {
  persistChannelConfig: async (config: object) => write('channel', config),
  getPersistedChannelConfig: async () => read<never>('channel'),
  persistAccounts: async (accounts: string[]) => write('accounts', accounts),
  getCachedAccounts: async () => read<string[]>('accounts') ?? [],
  persistChainId: async (chainId: string) => write('chain', chainId),
  getCachedChainId: async () => read<string>('chain'),
  terminate: async () => parts.forEach((part) => secureStore.remove(nameOf(part))),
};
