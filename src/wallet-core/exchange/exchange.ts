// The exchange in which members swap tokens: pools, quotes, and the account's call data.
import { Contract, formatUnits, Interface, parseUnits, ZeroAddress } from 'ethers';

import { chainProvider } from '../account/chainProvider';
import { walletChain } from '../account/constants';
import { isSameAddress, type PlatformToken } from '../records';
import { QuoterV2Contract } from './quoter';

export type Token = { address: string; decimals: number };
type Pool = { token0: Token; token1: Token; fee: number; sqrtPriceX96: bigint };
type Route = { pools: Pool[]; amount: string; token: Token };
type Options = { deadline: number; recipient: string; slippage: string }; // percent times 100
type Flags = { needDepositWETH?: boolean; needWithdrawWETH?: boolean; needUseQuote?: boolean };
type Addresses = Record<'factoryAddress' | 'quoterV2Address' | 'routerAddress' | 'ethWrappedAddress', string>;

const fee = 3000; // in millionths

const exact = 'address tokenIn, address tokenOut, uint24 fee, address recipient, uint256 deadline';
const abi = new Interface([
  'function getPool(address, address, uint24) view returns (address)',
  'function slot0() view returns (uint160 sqrtPriceX96, int24, uint16, uint16, uint16, uint8, bool)',
  'function token0() view returns (address)',
  'function token1() view returns (address)',
  'function decimals() view returns (uint8)',
  `function exactInputSingle((${exact}, uint256 amountIn, uint256 amountOutMinimum, uint160 sqrtPriceLimitX96))`,
  `function exactOutputSingle((${exact}, uint256 amountOut, uint256 amountInMaximum, uint160 sqrtPriceLimitX96))`,
  'function unwrapWETH9(uint256 amountMinimum, address recipient)',
  'function refundETH()',
  'function multicall(bytes[])',
  'function approve(address spender, uint256 amount)',
  'function executeBatch(address[] targets, uint256[] values, bytes[] data)',
]);

const connect = (url: string) => chainProvider(url, walletChain().id);

/** `amount` of one token in units of the other, at the pool's present price; with 18 more digits. */
function atPoolPrice({ token0, sqrtPriceX96 }: Pool, token: Token, amount: bigint) {
  const price = sqrtPriceX96 ** 2n;
  const scaled = amount * 10n ** 18n;
  return isSameAddress(token.address, token0.address) ? (scaled * price) >> 192n : (scaled << 192n) / price;
}

interface Exchange {
  providerUrl: string;
  factoryAddress: string;
  /** As the wallet service knows it. */
  platformToken: Pick<PlatformToken, 'address' | 'decimal'>;
}

/** Finds the pools in which two tokens are exchanged. */
export class UniswapHelper {
  private readonly provider;
  private readonly factory;
  private readonly platformToken;

  constructor({ providerUrl, factoryAddress, platformToken }: Exchange) {
    this.provider = connect(providerUrl);
    this.factory = new Contract(factoryAddress, abi, this.provider);
    this.platformToken = platformToken;
  }

  computePoolAddress(tokenA: string, tokenB: string): Promise<string> {
    return this.factory.getFunction('getPool')(tokenA, tokenB, fee);
  }

  /** The pool of `pair`. A node that names another one would have the member sell something else. */
  async constructPool(address: string, pair: readonly [string, string]): Promise<Pool> {
    const pool = new Contract(address, abi, this.provider);
    const token = async (method: 'token0' | 'token1') => {
      const tokenAddress: string = await pool.getFunction(method)();
      return { address: tokenAddress, decimals: await this.decimalsOf(tokenAddress) };
    };
    const [token0, token1, [sqrtPriceX96]] = await Promise.all([
      token('token0'),
      token('token1'),
      pool.getFunction('slot0')(),
    ]);
    const tokens = [token0.address, token1.address];
    if (!pair.every((wanted) => tokens.some((one) => isSameAddress(one, wanted)))) {
      throw new Error(`The pool ${address} exchanges other tokens`);
    }
    return { token0, token1, fee, sqrtPriceX96 };
  }

  private async decimalsOf(address: string) {
    if (isSameAddress(address, this.platformToken.address)) return this.platformToken.decimal;
    return Number(await new Contract(address, abi, this.provider).getFunction('decimals')());
  }
}

/** What a pool tells of its tokens. Prices are decimal text: what one of them costs in the other. */
export class PoolHelper {
  readonly pool: Pool;

  constructor(pool: Pool) {
    this.pool = pool;
  }

  token0 = () => this.pool.token0;
  token1 = () => this.pool.token1;
  token0Price = () => this.price(this.pool.token0, this.pool.token1);
  token1Price = () => this.price(this.pool.token1, this.pool.token0);

  private price(token: Token, other: Token) {
    return formatUnits(atPoolPrice(this.pool, token, 10n ** BigInt(token.decimals)), other.decimals + 18);
  }
}

/**
 * Quotes a swap, with the call data that carries it out. Amounts are decimal text in whole tokens. The quote holds as
 * long as the price has not moved by more than the slippage.
 */
export class UniswapAdapter {
  private readonly addresses: Addresses;
  private readonly quoter;

  constructor({ providerUrl, ...addresses }: Addresses & { providerUrl: string }) {
    this.addresses = addresses;
    this.quoter = QuoterV2Contract(addresses.quoterV2Address, connect(providerUrl));
  }

  async swapSingleExactAmountIn({ pools, amount, token: tokenIn }: Route, options: Options, flags: Flags) {
    const pool = pools[0]!;
    const tokenOut = otherToken(pool, tokenIn);
    const paid = parseUnits(amount, tokenIn.decimals);
    const [bought] = await this.quoter
      .getFunction('quoteExactInputSingle')
      .staticCall([tokenIn.address, tokenOut.address, paid, pool.fee, 0]);
    const least = (bought * (10_000n - basisPoints(options))) / 10_000n;
    return {
      ...describe(pool, tokenIn, tokenOut, paid, bought),
      amountIn: formatUnits(paid, tokenIn.decimals),
      amountOut: formatUnits(bought, tokenOut.decimals),
      amountOutMin: formatUnits(least, tokenOut.decimals),
      calldata: this.encode(
        'exactInputSingle',
        [paid, least],
        { tokenIn, tokenOut, paid, least },
        options,
        flags,
      ),
    };
  }

  async swapSingleExactAmountOut({ pools, amount, token: tokenOut }: Route, options: Options, flags: Flags) {
    const pool = pools[0]!;
    const tokenIn = otherToken(pool, tokenOut);
    const bought = parseUnits(amount, tokenOut.decimals);
    const [paid] = await this.quoter
      .getFunction('quoteExactOutputSingle')
      .staticCall([tokenIn.address, tokenOut.address, bought, pool.fee, 0]);
    const most = (paid * (10_000n + basisPoints(options))) / 10_000n;
    const trade = { tokenIn, tokenOut, paid: most, least: bought };
    return {
      ...describe(pool, tokenIn, tokenOut, paid, bought),
      amountInMax: formatUnits(most, tokenIn.decimals),
      amountOutMin: formatUnits(bought, tokenOut.decimals),
      calldata: this.encode('exactOutputSingle', [bought, most], trade, options, flags),
    };
  }

  /** One batch for the account: it approves what it pays and swaps. Coins are wrapped and unwrapped on the way. */
  private encode(
    method: 'exactInputSingle' | 'exactOutputSingle',
    amounts: [bigint, bigint],
    { tokenIn, tokenOut, paid, least }: { tokenIn: Token; tokenOut: Token; paid: bigint; least: bigint },
    { deadline, recipient }: Options,
    { needDepositWETH, needWithdrawWETH }: Flags,
  ) {
    const { routerAddress: router, ethWrappedAddress: coin } = this.addresses;
    const paysCoins = needDepositWETH && isSameAddress(tokenIn.address, coin);
    const wantsCoins = needWithdrawWETH && isSameAddress(tokenOut.address, coin);
    const to = wantsCoins ? ZeroAddress : recipient; // the router keeps them to unwrap
    const steps = [
      abi.encodeFunctionData(method, [[tokenIn.address, tokenOut.address, fee, to, deadline, ...amounts, 0]]),
      ...(wantsCoins ? [abi.encodeFunctionData('unwrapWETH9', [least, recipient])] : []),
      ...(paysCoins ? [abi.encodeFunctionData('refundETH')] : []),
    ];
    const swap = abi.encodeFunctionData('multicall', [steps]);
    const approve = (amount: bigint) => abi.encodeFunctionData('approve', [router, amount]);
    if (paysCoins) return abi.encodeFunctionData('executeBatch', [[router], [paid], [swap]]);
    // What is left of an approval is taken back: some tokens refuse the next one before that.
    const [targets, calls] = [
      [tokenIn.address, router, tokenIn.address],
      [approve(paid), swap, approve(0n)],
    ];
    return abi.encodeFunctionData('executeBatch', [targets, [0, 0, 0], calls]);
  }
}

const otherToken = ({ token0, token1 }: Pool, { address }: Token) =>
  isSameAddress(address, token0.address) ? token1 : token0;

/** A product such as 7.000000000000001 comes from 0.07 percent. */
const basisPoints = ({ slippage }: Options) => BigInt(Math.round(Number(slippage)));

function describe(pool: Pool, tokenIn: Token, tokenOut: Token, paid: bigint, bought: bigint) {
  const digits = 18 + tokenIn.decimals;
  const expected = atPoolPrice(pool, tokenIn, paid);
  return {
    executionPrice: formatUnits((bought * 10n ** BigInt(digits)) / paid, 18 + tokenOut.decimals),
    priceImpact: formatUnits(((expected - bought * 10n ** 18n) * 10_000n) / expected, 2),
  };
}
