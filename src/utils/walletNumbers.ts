import { type Amount, plainDecimal } from './decimals';

// Wallets write numbers in one way, whatever the app's language. What is too long is cut, never rounded up.

/** Stands for every amount while the member hides them. */
export const hiddenAmount = '********';

const trillion = 1e12;
/** 2.50T */
const inTrillions = (value: number) => `${(Math.round((value / trillion) * 100) / 100).toFixed(2)}T`;

/** 1,234.56 for 1234.5678 and two digits. With `isFilled`, zeros make up for missing ones. */
export function formatNumberDecimalDigits(amount: Amount, maximumFractionDigits = 8, isFilled = true) {
  const plain = plainDecimal(amount);
  if (plain === undefined) return '0';
  const [whole, rest = ''] = plain.replace('-', '').split('.') as [string, string?];
  const cut = rest.slice(0, maximumFractionDigits);
  const fraction = isFilled ? cut.padEnd(maximumFractionDigits, '0') : cut.replace(/0+$/, '');
  const isNegative = plain.startsWith('-') && /[1-9]/.test(whole + fraction);
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
  return `${isNegative ? '-' : ''}${grouped}${fraction && `.${fraction}`}`;
}

/** The larger a holding is, the fewer decimals matter. */
export function formatNumberTokenBalance(amount: Amount, isFilled = true) {
  const value = Number(plainDecimal(amount) ?? 0);
  if (value < 0.0001) return '0';
  if (value < 10_000) return formatNumberDecimalDigits(amount, 4, isFilled);
  if (value < 1_000_000) return formatNumberDecimalDigits(amount, 2, isFilled);
  if (value < trillion) return formatNumberDecimalDigits(amount, 0, isFilled);
  return inTrillions(value);
}

export function formatNumberUSD(amount: Amount, fractionDigits = 2, isFilled = true) {
  const plain = plainDecimal(amount);
  if (plain === undefined) return '--';
  return Number(plain) === 0 ? '$0.00' : `$${formatNumberDecimalDigits(plain, fractionDigits, isFilled)}`;
}

export function formatNumberLargeUSD(amount: Amount, fractionDigits = 2, isFilled = true) {
  const value = Number(plainDecimal(amount) ?? 0);
  return value < trillion ? formatNumberUSD(amount, fractionDigits, isFilled) : `$${inTrillions(value)}`;
}

/** 0x1234...cdef */
export const shortenAddress = (address?: string, head = 6, tail = 4) =>
  address ? `${address.slice(0, head)}...${address.slice(-tail)}` : '';

const characters = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVXZ';
/** Tells files apart; it keeps no secret. */
export const generateRandomString = (length = 10) =>
  Array.from({ length }, () => characters[Math.floor(Math.random() * characters.length)]).join('');
