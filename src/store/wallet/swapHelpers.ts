import { serviceNow } from '../../api/serviceClock';
import type { PoolHelper } from '../../wallet-core/exchange/exchange';
import { isSameAddress, type TokenBalance } from '../../wallet-core/records';
import type { SwapPairItem, SwapQuote, SwapSettings, SwapState } from './swapRecords';
import { BUFFER_BALANCE_TRANSFER_FEE, FieldSwapType } from './walletConstants';

export const sellOf = (pair: SwapPairItem[]) => pair.find(({ type }) => type === 'sell');
export const buyOf = (pair: SwapPairItem[]) => pair.find(({ type }) => type === 'buy');
/** The side whose amount the member has typed. */
export const activeOf = (pair: SwapPairItem[]) => pair.find(({ isActive }) => isActive);

export const slippageOf = ({ customSlippageValue, slippageValue }: SwapSettings) =>
  customSlippageValue || slippageValue || DEFAULT_VALUE_SLIPPAGE;

// Slippage, in percent
export const SLIPPAGE_VALUES = [
  { id: 1, value: 0.1 },
  { id: 2, value: 0.5 },
  { id: 3, value: 1 },
];
export const DEFAULT_VALUE_SLIPPAGE = 0.5;
export const DEFAULT_MAX_SLIPPAGE = 50;
export const DEFAULT_MIN_WARNING = 0.06;
export const DEFAULT_MAX_WARNING = 10;

/** The quote for exactly what the screen shows. An older one would swap something else. */
export function quoteOnShow({
  pairToken,
  exactIn,
  exactOut,
  swapSettings,
}: Pick<SwapState, 'pairToken' | 'exactIn' | 'exactOut' | 'swapSettings'>): SwapQuote | undefined {
  const active = activeOf(pairToken);
  const quote = active?.type === 'sell' ? exactIn : exactOut;
  if (!active || !quote) return undefined;
  const { type, address, amount, slippage } = quote.asked;
  const isFor =
    type === active.type &&
    isSameAddress(address, active.address) &&
    amount === active.valueInput &&
    slippage === slippageOf(swapSettings);
  return isFor ? quote : undefined;
}

/** What the pair's other side can be. The chain's own coin is swapped as its wrapped twin. */
export const prepareDataChooseTokens = (
  list: TokenBalance[] | undefined,
  excludedAddress?: string,
  nativeAddress?: string,
  wrappedAddress?: string,
): TokenBalance[] =>
  (list ?? [])
    .map((token) =>
      isSameAddress(token.address, nativeAddress)
        ? { ...token, address: wrappedAddress ?? token.address }
        : token,
    )
    .filter(({ address }) => !isSameAddress(address, excludedAddress));

/** The wallet's token beside the platform's and the chain's own coin. */
export const getUSDTItem = (
  list: TokenBalance[] | undefined,
  nativeAddress?: string,
  platformAddress?: string,
) =>
  list?.find(
    ({ address }) => !isSameAddress(address, nativeAddress) && !isSameAddress(address, platformAddress),
  );

interface Tokens {
  listTokens?: TokenBalance[];
  qavTokenAddress?: string;
  ethNativeAddress?: string;
  ethWrappedAddress?: string;
  selectedAddress?: string;
}

/** Where every visit begins: the other token buys the platform's. */
export function prepareDataPairToken({
  listTokens,
  qavTokenAddress,
  ethNativeAddress,
  ethWrappedAddress,
  selectedAddress,
}: Tokens): SwapPairItem[] {
  const others = prepareDataChooseTokens(listTokens, qavTokenAddress, ethNativeAddress, ethWrappedAddress);
  const empty = { isActive: false, valueInput: '' };
  return [
    {
      type: 'sell',
      inputType: FieldSwapType.TOKEN_A,
      ...empty,
      ...others.find(({ address }) => isSameAddress(address, selectedAddress)),
    },
    {
      type: 'buy',
      inputType: FieldSwapType.TOKEN_B,
      ...empty,
      ...listTokens?.find(({ address }) => isSameAddress(address, qavTokenAddress)),
    },
  ];
}

/** What one of a token costs in the other, before any quote. */
export function getTokenRateInPool(tokenAddress?: string, pool?: PoolHelper) {
  if (!pool) return '0.00';
  if (isSameAddress(pool.token0().address, tokenAddress)) return pool.token0Price() || '0.00';
  if (isSameAddress(pool.token1().address, tokenAddress)) return pool.token1Price() || '0.00';
  return '0.00';
}

/** Cuts what stands behind so many decimals. */
export function formatNumberDigits(value?: string, digits = 6) {
  if (!value || Number.isNaN(Number(value))) return '0';
  const [whole, fraction] = value.split('.');
  return fraction === undefined ? value : `${whole}.${fraction.slice(0, digits)}`;
}

/** Whoever sells the platform's token keeps some for the fees to come. What exceeds the balance is another matter. */
function takesFromFees(amount?: string, balance?: string) {
  if (!amount || amount === '0' || !balance || Number(amount) > Number(balance)) return false;
  return Number(amount) > Number(balance) - BUFFER_BALANCE_TRANSFER_FEE;
}

export function checkErrorMinQAVExactIn(pair: SwapPairItem[], platformAddress?: string) {
  const sell = sellOf(pair);
  return isSameAddress(sell?.address, platformAddress) && takesFromFees(sell?.valueInput, sell?.balance);
}

export const checkErrorMinQAVExactOut = (isSellQAV: boolean, amountInMax?: string, balance?: string) =>
  isSellQAV && takesFromFees(amountInMax, balance);

/** Why a swap can't go on, or false. What is missing on one side of a comparison forbids nothing. */
export function isSwapDisabled(state: SwapState, platformAddress?: string) {
  const { pairToken, loadingExact, exactIn } = state;
  const quote = quoteOnShow(state);
  const sell = sellOf(pairToken);
  const isAbove = (amount?: string) => Number(amount || Number.NaN) > Number(sell?.balance || Number.NaN);
  return (
    !quote?.networkFee ||
    loadingExact ||
    checkErrorMinQAVExactIn(pairToken, platformAddress) ||
    (sell?.isActive ? isAbove(sell.valueInput) || isAbove(exactIn?.amountIn) : isAbove(quote.amountInMax)) ||
    pairToken.some(({ valueInput }) => !valueInput)
  );
}

/** Seconds before its end in which a quote is too old to be sent: it has to be mined in time. */
const lastMinute = 60;
export const isExpired = ({ deadline }: SwapQuote) => serviceNow() / 1000 > deadline - lastMinute;
