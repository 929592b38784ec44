import { Contract, type ContractRunner, Interface } from 'ethers';

const one = 'address tokenIn, address tokenOut, uint256';
const limits = 'uint24 fee, uint160 sqrtPriceLimitX96';
const after = 'uint160 sqrtPriceX96After, uint32 initializedTicksCrossed, uint256 gasEstimate';
const afterEach =
  'uint160[] sqrtPriceX96AfterList, uint32[] initializedTicksCrossedList, uint256 gasEstimate';

/** Tells what a swap would bring. Its quotes are no views, but are asked for as if they were. */
export const quoterV2Interface = new Interface([
  'constructor(address _factory, address _WETH9)',
  'function WETH9() view returns (address)',
  'function factory() view returns (address)',
  `function quoteExactInput(bytes path, uint256 amountIn) returns (uint256 amountOut, ${afterEach})`,
  `function quoteExactInputSingle((${one} amountIn, ${limits}) params) returns (uint256 amountOut, ${after})`,
  `function quoteExactOutput(bytes path, uint256 amountOut) returns (uint256 amountIn, ${afterEach})`,
  `function quoteExactOutputSingle((${one} amount, ${limits}) params) returns (uint256 amountIn, ${after})`,
  'function uniswapV3SwapCallback(int256 amount0Delta, int256 amount1Delta, bytes path) view',
]);

export const QuoterV2Contract = (address: string, runner: ContractRunner) =>
  new Contract(address, quoterV2Interface, runner);
