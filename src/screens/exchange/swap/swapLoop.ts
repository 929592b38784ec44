import { rootNavigationRef } from '../../../navigation/navigation';
import {
  activeOf,
  checkErrorMinQAVExactIn,
  formatNumberDigits,
  isExpired,
  prepareDataChooseTokens,
  prepareDataPairToken,
  quoteOnShow,
  sellOf,
  slippageOf,
} from '../../../store/wallet/swapHelpers';
import type { SwapPairItem, SwapQuote, SwapState } from '../../../store/wallet/swapRecords';
import { swapTokens, useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { isSameAddress } from '../../../wallet-core/records';

/** Milliseconds after the last key until a quote is asked for. */
const pause = 1000;
/** Milliseconds after which prices are asked for anew. */
const period = 15_000;

const isEmpty = (amount?: string) => !amount || amount === '0';
const store = () => useSwapTokenStore.getState();
const mainRoute = 'swap-token-main';
const isInFront = () => rootNavigationRef.current?.getCurrentRoute()?.name === mainRoute;
const setPair = (pair: SwapPairItem[], label: string) => store().actions.setPairToken(pair, label);

/** Opened before the wallet was known, a pair has no tokens yet. */
const buildPair = (label: string) => setPair(prepareDataPairToken(swapTokens()), label);

function loadPool() {
  const { qavTokenAddress, selectedAddress } = swapTokens();
  if (!selectedAddress) return;
  void store().actions.getPools({ tokenAAddress: qavTokenAddress, tokenBAddress: selectedAddress });
}

/** Puts the chosen token in the place of the one that is not the platform's. */
function changeSelectedToken() {
  const { selectedTokenAddress, pairToken } = store();
  const { listTokens, qavTokenAddress, ethNativeAddress, ethWrappedAddress } = swapTokens();
  const others = prepareDataChooseTokens(listTokens, qavTokenAddress, ethNativeAddress, ethWrappedAddress);
  const chosen = others.find(({ address }) => isSameAddress(address, selectedTokenAddress));
  if (!chosen) return;
  const pair = pairToken.map((side) => ({
    ...side,
    ...(!isSameAddress(side.address, qavTokenAddress) && chosen),
    valueInput: '',
  }));
  setPair(pair, `Change select token ${selectedTokenAddress}`);
}

/** What the wallet holds changes while the screen is open, after a swap at the latest. */
function takeBalances() {
  const { pairToken } = store();
  if (pairToken.some(({ address }) => !address)) {
    buildPair('initData');
    void store().actions.preparePool();
    return;
  }
  const { listTokens, ethNativeAddress, ethWrappedAddress } = swapTokens();
  const tokens = prepareDataChooseTokens(listTokens, undefined, ethNativeAddress, ethWrappedAddress);
  const pair = pairToken.map((side) => ({
    ...side,
    ...tokens.find(({ address }) => isSameAddress(address, side.address)),
  }));
  setPair(pair, 'balances');
}

/** The other box shows what the quote says. */
function fillOther(active: string, amount: string | undefined) {
  const fill = (side: SwapPairItem) =>
    isSameAddress(side.address, active) ? side : { ...side, valueInput: formatNumberDigits(amount) };
  setPair(store().pairToken.map(fill), 'onExactAmountSuccess');
}

function recordSlippage() {
  if (isInFront()) store().actions.setPrevSlippageValue(slippageOf(store().swapSettings));
}

let hasQuote = false;
let waiting: ReturnType<typeof setTimeout> | undefined;
let requote: ReturnType<typeof setInterval> | undefined;

/** Asks for a quote for what the member has typed, unless there is nothing to quote yet. */
export function askForQuote(isRefresh = false) {
  const { selectedTokenAddress, pools, pairToken, actions } = store();
  const selectedPool = pools[selectedTokenAddress];
  const { address, valueInput: amount = '', type } = activeOf(pairToken) ?? {};
  if (!address || !(Number(amount) > 0) || !selectedPool) return;
  const { smartAccountAddress } = useWalletStore.getState().wallet.data;
  const { qavTokenAddress } = swapTokens();
  const sell = sellOf(pairToken);
  const token0 = selectedPool.token0();
  const token = isSameAddress(token0.address, address) ? token0 : selectedPool.token1();
  const wanted = { amount, selectedPool, smartAccountAddress, isRefresh, balanceToken: sell?.balance };
  const take = (field: 'amountOut' | 'amountInMax') => (quote: SwapQuote) => {
    hasQuote = true;
    fillOther(address, quote[field]);
  };
  if (type === 'sell') {
    void actions.swapSingleExactAmountIn({
      ...wanted,
      tokenIn: token,
      isErrorMinQAV: checkErrorMinQAVExactIn(pairToken, qavTokenAddress),
      onSuccess: take('amountOut'),
    });
  } else {
    void actions.swapSingleExactAmountOut({
      ...wanted,
      tokenOut: token,
      isSellQAV: isSameAddress(sell?.address, qavTokenAddress),
      onSuccess: take('amountInMax'),
    });
  }
}

/** A review shows one quote for as long as that can be sent. */
function isWanted() {
  const name = rootNavigationRef.current?.getCurrentRoute()?.name;
  const { loadingExact, refreshingExact, loadingSubmitSwap } = store();
  if (!hasQuote || loadingExact || refreshingExact || loadingSubmitSwap) return false;
  const quote = quoteOnShow(store());
  return name === mainRoute || (name === 'swap-token-review' && quote !== undefined && isExpired(quote));
}

function startRequoting() {
  clearInterval(requote);
  requote = setInterval(() => {
    if (isWanted()) askForQuote(true);
  }, period);
}

function follow(state: SwapState, before: SwapState) {
  const { pairToken, loadingExact, refreshingExact, selectedTokenAddress, swapSettings } = state;
  if (selectedTokenAddress !== before.selectedTokenAddress && selectedTokenAddress) changeSelectedToken();
  const active = activeOf(pairToken);
  if (active && active.valueInput !== activeOf(before.pairToken)?.valueInput && isEmpty(active.valueInput)) {
    store().actions.resetSwapToken();
    const clear = (side: SwapPairItem) => (side.isActive ? side : { ...side, valueInput: '' });
    setPair(store().pairToken.map(clear), 'resetValue when clear input');
  }
  const isBusyAnew = loadingExact !== before.loadingExact || refreshingExact !== before.refreshingExact;
  if (pairToken !== before.pairToken || isBusyAnew) startRequoting();
  if (slippageOf(swapSettings) !== slippageOf(before.swapSettings)) recordSlippage();
}

/**
 * What the swap screen does beside its drawing: screens that are covered are not drawn, and the prices move on. Returns
 * what ends it.
 */
export function openSwapLoop() {
  const { actions } = store();
  const { selectedAddress } = swapTokens();
  hasQuote = false;
  if (!store().selectedTokenAddress && selectedAddress) actions.setSelectedTokenAddress(selectedAddress);
  buildPair('initData');
  changeSelectedToken();
  actions.resetSwapToken();
  if (!store().pools[store().selectedTokenAddress]) void actions.preparePool();
  startRequoting();
  recordSlippage();
  const pools = setInterval(loadPool, period);
  const stopFollowing = useSwapTokenStore.subscribe(follow);
  const stopCounting = useWalletStore.subscribe(({ wallet, envWalletConfigs, platFormToken }, before) => {
    const isSame =
      wallet.data === before.wallet.data &&
      envWalletConfigs === before.envWalletConfigs &&
      platFormToken === before.platFormToken;
    if (!isSame) takeBalances();
  });
  return () => {
    stopFollowing();
    stopCounting();
    clearInterval(pools);
    clearInterval(requote);
    clearTimeout(waiting);
    if (selectedAddress) actions.setSelectedTokenAddress(selectedAddress);
    buildPair('resetData');
    actions.resetSwapToken();
    actions.clearSwapSettings();
    actions.setFocusTokenAddress('');
  };
}

/** Writes what the keys have made of the amount in the chosen box. Its quote comes after a pause. */
export function typeAmount(amount: string) {
  const { pairToken, focusingTokenAddress } = store();
  const write = (side: SwapPairItem) => {
    const isActive = Boolean(focusingTokenAddress) && isSameAddress(side.address, focusingTokenAddress);
    if (isActive) return { ...side, isActive, valueInput: amount };
    return side.isActive ? { ...side, isActive } : side;
  };
  setPair(pairToken.map(write), 'onChangeValueSwap');
  clearTimeout(waiting);
  waiting = setTimeout(askForQuote, pause);
}

/** An amount that was typed is quoted for the other side at once. */
export function exchangeSides() {
  const other = { sell: 'buy', buy: 'sell' } as const;
  const pair = store().pairToken.map((side) => ({ ...side, type: other[side.type] }));
  setPair(pair, 'onSwitch');
  clearTimeout(waiting);
  askForQuote();
  return pair;
}

/** What was sent is not sent again by mistake. */
export function clearAmounts(label: string) {
  store().actions.resetSwapToken();
  setPair(
    store().pairToken.map((side) => ({ ...side, valueInput: '' })),
    label,
  );
}
