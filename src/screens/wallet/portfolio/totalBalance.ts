import { addDecimals, plainDecimal } from '../../../utils/decimals';
import type { TokenBalance } from '../../../wallet-core/records';

/** What all tokens are worth in dollars; nothing when a value can't be read. */
export function getTotalUSDBalance(balances: Pick<TokenBalance, 'usdBalance'>[] = []) {
  const values = balances.map(({ usdBalance }) => usdBalance || '0');
  return values.some((value) => plainDecimal(value) === undefined) ? undefined : addDecimals(...values);
}
