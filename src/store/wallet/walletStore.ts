import { sameMember } from '../../api/memberSession';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import {
  type ConnectionOptions,
  connectionOptionsOf,
  type PlatformToken,
  type WalletInfo,
  type WalletPlatformConfig,
} from '../../wallet-core/records';
import { deviceShards } from '../../wallet-core/signer/deviceShards';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { type Activation, activateWallet, type Callbacks, type Login, loginWallet } from './unlocking';
import { DefaultUnitToken, WALLET_STATUS } from './walletConstants';
import { walletClient } from './walletSession';

const initialState = {
  wallet: {
    /** Empty until the first answer: `checkWallet` tells what a member can do with it. */
    data: {} as Partial<WalletInfo>,
    loading: false,
    error: false,
    /** True while this device holds no part of the key, as for every wallet that was never activated. */
    isLoggedInNewDevice: false,
  },
  /** Spelt as others read it. */
  platFormToken: {
    name: '',
    symbol: DefaultUnitToken as string,
    chainId: '',
    icon: '',
    description: '',
    address: '',
    decimal: 0,
  } as PlatformToken,
  /** `hasMade`: the last attempt made this wallet. Without that, its recovery key belongs to nothing. */
  activateWallet: { loading: false, error: false, hasMade: false },
  /** Of unlocking. */
  loginState: { loading: false, error: false },
  envWalletConfigs: {} as Partial<ConnectionOptions>,
  clientConfigs: {} as Partial<WalletPlatformConfig>,
};

export type WalletState = typeof initialState;
export interface WalletStore extends WalletState {
  actions: {
    /** Resolves with nothing when it failed. Never rejects. */
    getWalletDetail: (
      callbacks?: Callbacks,
    ) => Promise<{ walletData: WalletInfo; isLoggedInNewDevice: boolean } | undefined>;
    activateWallet: (activation: Activation) => Promise<void>;
    loginWallet: (login: Login) => Promise<void>;
    getPlatformToken: () => Promise<void>;
    getEnvWalletConfigs: () => Promise<void>;
    getClientConfigs: () => Promise<void>;
    /** All that the wallet's screens read, for the member who has come. Contracts only matter to an active wallet. */
    loadWallet: () => Promise<void>;
  };
  reset: () => void;
}

const walletStore = (set: Set<WalletStore>, get: Get<WalletStore>): WalletStore => {
  const put = putInto(set);
  /** Requests for the wallet, counted: an older answer never replaces a newer one. */
  let [asked, written] = [0, 0];
  let configs: Promise<void> | undefined;

  async function readConfigs() {
    const isSame = sameMember();
    try {
      const clientConfigs = await walletClient().getConfigs();
      if (!isSame()) return;
      put({ clientConfigs }, 'getClientConfigs Success');
      put({ envWalletConfigs: connectionOptionsOf(clientConfigs) }, 'getEnvWalletConfigs Success');
    } catch (failure) {
      if (isSame()) captureExceptionWithSentry(failure);
    }
  }
  /** Both records come from one answer: who asks meanwhile waits for the same. */
  const getConfigs = () => (configs ??= readConfigs().finally(() => (configs = undefined)));

  return {
    ...initialState,
    actions: {
      getWalletDetail: async ({ onStart, onSuccess, onError } = {}) => {
        const isSame = sameMember();
        const request = ++asked;
        const isLatest = () => request === asked;
        onStart?.();
        set(({ wallet }) => void (wallet.loading = true), 'getWalletDetail Start');
        try {
          const walletData = await walletClient().getWallet();
          if (!isSame()) return undefined;
          const isLoggedInNewDevice = !deviceShards.has(walletData.userId);
          if (request > written) {
            written = request;
            const loading = !isLatest() && get().wallet.loading;
            const wallet = { data: walletData, loading, error: false, isLoggedInNewDevice };
            put({ wallet }, 'getWalletDetail Success');
          }
          onSuccess?.();
          return { walletData, isLoggedInNewDevice };
        } catch (failure) {
          if (!isSame()) return undefined;
          onError?.(failure);
          if (isLatest()) {
            set(({ wallet }) => {
              wallet.loading = false;
              wallet.error = true;
            }, 'getWalletDetail Fail');
          }
          captureExceptionWithSentry(failure);
          return undefined;
        }
      },
      activateWallet: activateWallet(set, get),
      loginWallet: loginWallet(set, get),
      getPlatformToken: async () => {
        const isSame = sameMember();
        try {
          const token = await walletClient().getPlatformToken();
          if (!isSame()) return;
          const symbol = token.symbol || DefaultUnitToken;
          put({ platFormToken: { ...token, symbol } }, 'getPlatformToken Success');
        } catch (failure) {
          if (!isSame()) return;
          set(({ platFormToken }) => {
            platFormToken.symbol ||= DefaultUnitToken;
          }, 'getPlatformToken Fail');
          captureExceptionWithSentry(failure);
        }
      },
      getEnvWalletConfigs: getConfigs,
      getClientConfigs: getConfigs,
      loadWallet: async () => {
        const { getWalletDetail, getPlatformToken } = get().actions;
        const answer = await getWalletDetail();
        if (answer?.walletData.status !== WALLET_STATUS.ACTIVE) return;
        await Promise.all([getPlatformToken(), getConfigs()]);
      },
    },
    reset: () => {
      configs = undefined; // whoever comes next asks anew
      resetStore(initialState, set);
    },
  };
};

/** The member's wallet, what it holds, and how it is opened. */
export const useWalletStore = ofMember('walletStore', createStore(walletStore));
