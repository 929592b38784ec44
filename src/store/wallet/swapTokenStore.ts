import { sameMember } from '../../api/memberSession';
import { ToastType } from '../../config/toastType';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import type { PoolHelper } from '../../wallet-core/exchange/exchange';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { showToast } from '../modalStore';
import { ofMember } from '../ofMember';
import { buyOf, getUSDTItem, sellOf } from './swapHelpers';
import { swapQuotes, type WantedPurchase, type WantedSale } from './swapQuotes';
import { initialSwapState, type SwapPairItem, type SwapState } from './swapRecords';
import { swapToken } from './swapToken';
import { getUniswap } from './uniswap';
import type { Callbacks } from './unlocking';
import { useWalletStore } from './walletStore';

export interface SwapTokenStore extends SwapState {
  actions: {
    /** Loads the pair's pool, under the address of its second token. Never rejects. */
    getPools: (pair: { tokenAAddress: string; tokenBAddress: string } & Callbacks) => Promise<void>;
    /** Loads the pool of the wallet's two tokens, with all that shows it. Does nothing before the wallet is known. */
    preparePool: () => Promise<void>;
    swapSingleExactAmountIn: (wanted: WantedSale) => Promise<void>;
    swapSingleExactAmountOut: (wanted: WantedPurchase) => Promise<void>;
    getNetworkFee: (run: { calldata?: string; isExactIn: boolean; isRefresh?: boolean }) => Promise<void>;
    /** Sends a quoted swap from the open wallet. `onSuccess` runs once it is accepted. */
    swapToken: (swap: { calldata: string } & Callbacks) => Promise<void>;
    setLoadingPools: (isLoading: boolean) => void;
    setSelectedTokenAddress: (address: string) => void;
    setFocusTokenAddress: (address: string) => void;
    setPairToken: (pair: SwapPairItem[], label: string) => void;
    /** Forgets the quotes, also those on their way. */
    resetSwapToken: () => void;
    clearTransactionHash: () => void;
    toggleAutoSlippage: () => void;
    setValueSlippage: (value: number, isCustom: boolean) => void;
    setPrevSlippageValue: (value: number) => void;
    clearSwapSettings: () => void;
  };
  reset: () => void;
}

/** The two tokens that members swap, as the wallet holds them. */
export function swapTokens() {
  const { wallet, platFormToken, envWalletConfigs } = useWalletStore.getState();
  const { ethNativeAddress, ethWrappedAddress } = envWalletConfigs;
  const listTokens = wallet.data.balances;
  const qavTokenAddress = platFormToken.address;
  // Without all three any token could look like the other one.
  const isKnown = Boolean(listTokens && qavTokenAddress && ethNativeAddress);
  const selectedAddress = isKnown
    ? getUSDTItem(listTokens, ethNativeAddress, qavTokenAddress)?.address
    : undefined;
  return { isKnown, listTokens, qavTokenAddress, ethNativeAddress, ethWrappedAddress, selectedAddress };
}

/** In which units a pool counts its tokens. */
const unitsOf = (pool: PoolHelper) => [pool.token0(), pool.token1()].map(({ decimals }) => decimals).join();

const swapTokenStore = (set: Set<SwapTokenStore>, get: Get<SwapTokenStore>): SwapTokenStore => {
  const put = putInto(set);
  const { dropAll, ...quotes } = swapQuotes(set, get);
  let [asked, written] = [0, 0];
  let preparing: Promise<void> | undefined;

  async function preparePool() {
    const { isKnown, qavTokenAddress, selectedAddress } = swapTokens();
    if (!selectedAddress) {
      if (isKnown) put({ loadingPools: false }, 'preparePool None'); // there is nothing to swap with
      return;
    }
    put({ selectedTokenAddress: selectedAddress, loadingPools: true }, 'preparePool Start');
    await get().actions.getPools({ tokenAAddress: qavTokenAddress, tokenBAddress: selectedAddress });
    put({ loadingPools: false }, 'preparePool End');
  }

  return {
    ...initialSwapState,
    actions: {
      ...quotes,
      swapToken: swapToken(set, get),
      getPools: async ({ tokenAAddress, tokenBAddress, onStart, onSuccess, onError }) => {
        const isSame = sameMember();
        const request = ++asked;
        onStart?.();
        try {
          const [{ helper }, { PoolHelper }] = await Promise.all([
            getUniswap(),
            import('../../wallet-core/exchange/exchange'),
          ]);
          const pair = [tokenAAddress, tokenBAddress] as const;
          const pool = new PoolHelper(
            await helper.constructPool(await helper.computePoolAddress(...pair), pair),
          );
          if (!isSame()) return;
          if (request > written) {
            written = request;
            const held = get().pools[tokenBAddress];
            // They never change: by other ones another amount would be sold than was typed.
            if (held && unitsOf(held) !== unitsOf(pool)) get().actions.resetSwapToken();
            put({ pools: { ...get().pools, [tokenBAddress]: pool } }, 'getPool Success');
          }
          onSuccess?.();
        } catch (failure) {
          if (!isSame()) return;
          onError?.(failure);
          showToast({ content: 'common:text_error_message', type: ToastType.ERROR });
          captureExceptionWithSentry(failure);
        }
      },
      preparePool: () => (preparing ??= preparePool().finally(() => (preparing = undefined))),
      setLoadingPools: (loadingPools) => put({ loadingPools }, 'setLoadingPools'),
      setSelectedTokenAddress: (selectedTokenAddress) =>
        put({ selectedTokenAddress }, 'setSelectedTokenAddress'),
      setFocusTokenAddress: (focusingTokenAddress) => put({ focusingTokenAddress }, 'setFocusTokenAddress'),
      setPairToken: (pairToken, label) => put({ pairToken }, `setPairToken ${label}`),
      resetSwapToken: () => {
        dropAll();
        const { exactIn, exactOut, loadingExact, refreshingExact } = initialSwapState;
        put({ exactIn, exactOut, loadingExact, refreshingExact }, 'resetSwapToken');
      },
      clearTransactionHash: () => put({ trxHash: '', isReverted: false }, 'clearTransactionHash'),
      toggleAutoSlippage: () =>
        set(({ swapSettings }) => {
          swapSettings.isAutoSlippage = !swapSettings.isAutoSlippage;
        }, 'toggleAutoSlippage'),
      setValueSlippage: (value, isCustom) =>
        set(
          ({ swapSettings }) => {
            swapSettings.customSlippageValue = isCustom ? value : 0;
            if (!isCustom) swapSettings.slippageValue = value;
          },
          `setValueSlippage ${isCustom ? 'custom' : 'default'}`,
        ),
      setPrevSlippageValue: (value) =>
        set(({ swapSettings }) => void (swapSettings.prevSlippageValue = value), 'setPrevSlippageValue'),
      clearSwapSettings: () => put({ swapSettings: initialSwapState.swapSettings }, 'clearSwapSettings'),
    },
    reset: () => {
      dropAll();
      preparing = undefined;
      resetStore(initialSwapState, set);
    },
  };
};

/** A swap of the wallet's two tokens, from the first key to its end. */
export const useSwapTokenStore = ofMember('swapTokenStore', createStore(swapTokenStore));

/** What the analytics service is told of a swap. */
export function prepareDataForTrackEvent() {
  const { pairToken, swapSettings } = useSwapTokenStore.getState();
  const { isAutoSlippage, customSlippageValue, slippageValue } = swapSettings;
  const [sell, buy] = [sellOf(pairToken), buyOf(pairToken)];
  return {
    sellItemName: sell?.symbol,
    sellItemAmout: sell?.valueInput,
    buyItemName: buy?.symbol,
    buyItemAmount: buy?.valueInput,
    slippageUse: isAutoSlippage ? 'auto' : customSlippageValue || slippageValue,
  };
}
