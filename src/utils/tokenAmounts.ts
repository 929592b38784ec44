/** Decimals are cut, never rounded: nobody is shown more than there is. */
export function formatNumberDecimalDigits(value: string, maximumFractionDigits = 8, isFilled = true) {
  if (!value.trim() || Number.isNaN(Number(value))) return '0';
  const [whole = '', fraction = ''] = value.split('.');
  return Number(`${whole}.${fraction.slice(0, maximumFractionDigits)}`).toLocaleString('en-US', {
    minimumFractionDigits: isFilled ? maximumFractionDigits : 0,
    maximumFractionDigits,
  });
}

/** The larger a balance, the fewer decimals it shows. */
export function formatNumberTokenBalance(value = '', isFilled = true) {
  const amount = Number(value);
  if (!(amount >= 0.0001)) return '0';
  if (amount < 10_000) return formatNumberDecimalDigits(value, 4, isFilled);
  if (amount < 1_000_000) return formatNumberDecimalDigits(value, 2, isFilled);
  if (amount < 1e12) return formatNumberDecimalDigits(value, 0);
  return `${(Math.round(amount / 1e10) / 100).toFixed(2)}T`;
}
