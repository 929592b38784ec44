export const NUMERIC_KEYS = {
  KEY_1: '1',
  KEY_2: '2',
  KEY_3: '3',
  KEY_4: '4',
  KEY_5: '5',
  KEY_6: '6',
  KEY_7: '7',
  KEY_8: '8',
  KEY_9: '9',
  KEY_PERIOD: 'PERIOD',
  KEY_0: '0',
  KEY_BACK: 'BACK',
  KEY_RESET: 'RESET',
} as const;
export type NumericKey = (typeof NUMERIC_KEYS)[keyof typeof NUMERIC_KEYS];

const separator = '.';

/**
 * The amount after a key was pressed. It has one separator at most, and no more decimals than the token. Without a
 * separator there are only whole amounts.
 */
export function formatValueNumeric(
  current: string | undefined,
  key: NumericKey,
  decimals: number,
  decimalSeparator = separator,
) {
  const amount = current || '0';
  switch (key) {
    case NUMERIC_KEYS.KEY_PERIOD:
      return decimals > 0 && !amount.includes(decimalSeparator) ? amount + decimalSeparator : amount;
    case NUMERIC_KEYS.KEY_BACK:
      return amount.slice(0, -1) || '0';
    case NUMERIC_KEYS.KEY_RESET:
      return '0';
    default:
      if (amount === '0') return key;
      return decimalSeparator && amount.split(decimalSeparator)[1]?.length === decimals
        ? amount
        : amount + key;
  }
}

/** 1,234.50 for 1234.50: as it was typed, also while it still ends with the separator. */
export function displayAmount(amount: string) {
  if (!amount || Number.isNaN(Number(amount))) return '0';
  const [whole, ...fraction] = amount.split(separator);
  return [(whole || '0').replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join(separator);
}

/** The size in which an amount has room on one line, however long it is. */
export const fittingSize = (amount: string, largest: number) => Math.min(largest, 312 / amount.length);
