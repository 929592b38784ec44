import type { PoolHelper } from '../../wallet-core/exchange/exchange';
import type { TokenBalance } from '../../wallet-core/records';

/** One side of a swap. It has no token while the wallet is not known. */
export interface SwapPairItem extends Partial<TokenBalance> {
  type: 'sell' | 'buy';
  /** The member has typed this side's amount; the other one follows from it. */
  isActive: boolean;
  inputType: string;
  /** Decimal text with a point, or nothing. */
  valueInput: string;
}

/** Amounts and prices are decimal text in whole tokens. */
export interface SwapQuote {
  /** What the account does for it. */
  calldata: string;
  amountIn?: string;
  amountOut?: string;
  /** Of an exact purchase: the most that it may cost. */
  amountInMax?: string;
  amountOutMin: string;
  /** In percent. */
  priceImpact: string;
  /** What one sold token brings. */
  executionPrice: string;
  /** In platform tokens, once a dry run has told it. */
  networkFee?: string;
  /** The question that this quote answers. */
  asked: { type: SwapPairItem['type']; address: string; amount: string; slippage: number };
  /** Seconds since 1970. */
  deadline: number;
}

export const initialSwapState = {
  /** Set around `getPools` by who calls it. */
  loadingPools: true,
  /** Of the token that is not the platform's; by it the pair's pool is found. */
  selectedTokenAddress: '',
  /** The side that the keypad writes into. */
  focusingTokenAddress: '',
  pools: {} as Record<string, PoolHelper>,
  exactIn: undefined as SwapQuote | undefined,
  exactOut: undefined as SwapQuote | undefined,
  /** The member waits for a quote or its fee. */
  loadingExact: false,
  /** A quote or its fee is being renewed in the background. */
  refreshingExact: false,
  pairToken: [] as SwapPairItem[],
  loadingSubmitSwap: false,
  /** Of the last operation that was accepted. */
  trxHash: '',
  /** The swap's operation was mined in vain, or never will be: nothing was swapped. */
  isReverted: false,
  swapSettings: {
    isAutoSlippage: true,
    slippageValue: 0.5,
    /** 0: none was typed. */
    customSlippageValue: 0,
    /** In force when the settings were opened. */
    prevSlippageValue: null as number | null,
    /** Minutes. */
    deadline: 20,
  },
};
export type SwapState = typeof initialSwapState;
export type SwapSettings = SwapState['swapSettings'];
