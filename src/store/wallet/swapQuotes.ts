import { serviceNow } from '../../api/serviceClock';
import { ToastType } from '../../config/toastType';
import { t } from '../../locales/i18n';
import type { AssetChange } from '../../wallet-core/account/UserOperationPipeline';
import type { PoolHelper, Token } from '../../wallet-core/exchange/exchange';
import { isSameAddress } from '../../wallet-core/records';
import { type Get, putInto, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToast } from '../modalStore';
import { tellFailure, tryOut } from './paying';
import { activeOf, checkErrorMinQAVExactOut, quoteOnShow, slippageOf } from './swapHelpers';
import type { SwapQuote, SwapState } from './swapRecords';
import type { SwapTokenStore } from './swapTokenStore';
import { getUniswap } from './uniswap';
import type { Callbacks } from './unlocking';
import { useWalletStore } from './walletStore';

interface Wanted extends Callbacks<SwapQuote> {
  amount: string;
  selectedPool: PoolHelper;
  smartAccountAddress?: string;
  /** In the background: disables nothing and says nothing of the balance. */
  isRefresh?: boolean;
  /** What the member has of the token that is sold. */
  balanceToken?: string;
}
export interface WantedSale extends Wanted {
  tokenIn: Token;
  isErrorMinQAV: boolean;
}
export interface WantedPurchase extends Wanted {
  tokenOut: Token;
  /** The platform's token is sold. */
  isSellQAV: boolean;
}

/** Seconds for which a quote can be sent. */
const lifetime = 1200;
const atRest = { loadingExact: false, refreshingExact: false };
const busy = (isRefresh: boolean) => ({ loadingExact: !isRefresh, refreshingExact: isRefresh });

/** Quotes and their fees. Only what was asked for last counts. */
export function swapQuotes(set: Set<SwapTokenStore>, get: Get<SwapTokenStore>) {
  const put = putInto(set);
  const requests = latestRequest();

  interface Question extends Wanted {
    name: string;
    side: 'exactIn' | 'exactOut';
    token: Token;
    /** What is known before the answer forbids the swap. */
    isForbidden: boolean;
    isShort: (quote: SwapQuote) => boolean;
    isTooMuch: (quote: SwapQuote) => boolean;
    ask: (
      ...terms: [{ deadline: number; recipient: string; slippage: string }]
    ) => Promise<Omit<SwapQuote, 'asked' | 'deadline'>>;
  }

  function quote({ name, side, token, isForbidden, isShort, isTooMuch, ask, ...wanted }: Question) {
    const { amount, isRefresh = false, smartAccountAddress: recipient = '' } = wanted;
    const slippage = slippageOf(get().swapSettings);
    const deadline = Math.floor(serviceNow() / 1000) + lifetime;
    const type = side === 'exactIn' ? 'sell' : 'buy';
    wanted.onStart?.();
    requests.drop('fee');
    // How much an exact purchase costs is known only afterwards, and so is whether there is a fee to wait for.
    const isBusy = side === 'exactIn' && !isForbidden;
    put(isBusy ? busy(isRefresh) : atRest, `${name} ${isRefresh ? 'Refresh' : 'Start'}`);
    return requests.send({
      key: 'quote',
      ask: () => ask({ deadline, recipient, slippage: String(slippage * 100) }),
      take: (answer) => {
        const asked = { type, address: token.address, amount, slippage } as const;
        const before = get()[side];
        const networkFee = isRefresh ? before?.networkFee : undefined;
        const quoted: SwapQuote = { ...answer, networkFee, asked, deadline };
        const next: SwapState = { ...get(), [side]: quoted };
        if (activeOf(next.pairToken) && !quoteOnShow(next)) {
          put(atRest, `${name} Outdated`); // something else was typed meanwhile, and will be asked for
          return;
        }
        if (isShort(quoted) && !isRefresh) {
          const tokenName = useWalletStore.getState().platFormToken.symbol;
          const content = t('chain:text_error_insufficient_balance', { tokenName });
          showToast({ content, type: ToastType.ERROR });
        }
        const hasFee = !isShort(quoted) && !isTooMuch(quoted);
        put({ [side]: quoted, ...(!hasFee && atRest) }, `${name} Success`);
        if (hasFee) {
          const { calldata } = quoted;
          void get().actions.getNetworkFee({ calldata, isExactIn: side === 'exactIn', isRefresh });
        }
        wanted.onSuccess?.(quoted);
      },
      fail: (failure) => {
        wanted.onError?.(failure);
        put(atRest, `${name} Fail`);
        tellFailure(failure);
      },
    });
  }

  return {
    swapSingleExactAmountIn: ({ tokenIn, isErrorMinQAV, ...wanted }: WantedSale) => {
      const { amount, selectedPool, balanceToken } = wanted;
      const isAbove = Number(amount) > Number(balanceToken);
      return quote({
        ...wanted,
        name: 'swapSingleExactAmountIn',
        side: 'exactIn',
        token: tokenIn,
        isForbidden: isErrorMinQAV || isAbove,
        isShort: () => isErrorMinQAV,
        isTooMuch: () => isAbove,
        ask: async (terms) => {
          const route = { pools: [selectedPool.pool], amount, token: tokenIn };
          const flags = { needDepositWETH: true, needWithdrawWETH: true, needUseQuote: false };
          return (await getUniswap()).adapter.swapSingleExactAmountIn(route, terms, flags);
        },
      });
    },
    swapSingleExactAmountOut: ({ tokenOut, isSellQAV, ...wanted }: WantedPurchase) => {
      const { amount, selectedPool, balanceToken } = wanted;
      return quote({
        ...wanted,
        name: 'swapSingleExactAmountOut',
        side: 'exactOut',
        token: tokenOut,
        isForbidden: false,
        isShort: ({ amountInMax }) => checkErrorMinQAVExactOut(isSellQAV, amountInMax, balanceToken),
        isTooMuch: ({ amountInMax }) => Number(amountInMax) > Number(balanceToken),
        ask: async (terms) => {
          const route = { pools: [selectedPool.pool], amount, token: tokenOut };
          const flags = { needDepositWETH: true, needWithdrawWETH: true };
          return (await getUniswap()).adapter.swapSingleExactAmountOut(route, terms, flags);
        },
      });
    },
    /** A dry run tells what the operation will cost. */
    getNetworkFee: async ({
      calldata,
      isExactIn,
      isRefresh = false,
    }: {
      calldata?: string;
      isExactIn: boolean;
      isRefresh?: boolean;
    }) => {
      if (!calldata) return;
      const quoted = isExactIn ? get().exactIn : get().exactOut;
      const sold = Number(quoted?.amountIn ?? quoted?.amountInMax);
      put(busy(isRefresh), `getNetworkFee ${isRefresh ? 'Refresh' : 'Start'}`);
      await requests.send({
        key: 'fee',
        ask: () =>
          tryOut(async (account) => {
            const changes = await account.buildAndSendUserOperation({ calldata }, true);
            const { paymasterAddress } = account.getConfigs();
            const isSale = ({ to }: AssetChange) => !isSameAddress(to, paymasterAddress);
            // A chain node that moves a token's decimals has ten times as much sold, or more. The bundler sees it.
            if (!changes.some((change) => isSale(change) && Number(change.amount) > 2 * sold)) return changes;
            tellFailure(new Error('The swap would sell more than was quoted'));
            return []; // without a fee it can't be sent
          }),
        take: (networkFee) => {
          set((state) => {
            const quoted = isExactIn ? state.exactIn : state.exactOut;
            if (quoted?.calldata === calldata) quoted.networkFee = networkFee;
            Object.assign(state, atRest);
          }, 'getNetworkFee Success');
        },
        fail: (failure) => {
          put(atRest, 'getNetworkFee Fail');
          tellFailure(failure);
        },
      });
    },
    dropAll: () => {
      requests.drop('quote');
      requests.drop('fee');
    },
  };
}
