/** Amounts are decimal text: doubles would lose their last digits. */
export type Amount = string | number | null | undefined;

/** Without an exponent: 1e-7 is 0.0000001. Nothing for what is no number. */
export function plainDecimal(amount: Amount): string | undefined {
  const [, sign, whole = '', fraction = '', exponent] =
    /^\s*([-+]?)(\d*)\.?(\d*)(?:e([-+]?\d+))?\s*$/i.exec(String(amount ?? '')) ?? [];
  if (sign === undefined || !(whole + fraction)) return undefined;
  const shift = Number(exponent ?? 0);
  if (Math.abs(shift) > 400) return undefined;
  const digits = `${'0'.repeat(Math.max(0, -shift))}${whole}${fraction}${'0'.repeat(Math.max(0, shift))}`;
  const point = Math.max(0, -shift) + whole.length + shift;
  const before = digits.slice(0, point).replace(/^0+(?=\d)/, '') || '0';
  const after = digits.slice(point, point + Math.max(0, fraction.length - shift));
  return `${sign === '-' ? '-' : ''}${before}${after && `.${after}`}`;
}

/** The exact sum. What is no number counts as nothing. */
export function addDecimals(...amounts: Amount[]) {
  const texts = amounts.map((amount) => plainDecimal(amount) ?? '0');
  const decimals = Math.max(...texts.map((text) => text.split('.')[1]?.length ?? 0));
  const units = texts.map((text) => {
    const [whole, fraction = ''] = text.split('.') as [string, string?];
    return BigInt(whole + fraction.padEnd(decimals, '0'));
  });
  const sum = units.reduce((total, unit) => total + unit, 0n);
  const digits = String(sum < 0n ? -sum : sum).padStart(decimals + 1, '0');
  const [whole, fraction] = [
    digits.slice(0, digits.length - decimals),
    digits.slice(digits.length - decimals).replace(/0+$/, ''),
  ];
  return `${sum < 0n ? '-' : ''}${whole}${fraction && `.${fraction}`}`;
}

/** The exact product. What is no number counts as nothing. */
export function multiplyDecimals(amount: Amount, factor: Amount) {
  const texts = [amount, factor].map((text) => plainDecimal(text) ?? '0');
  const decimals = texts.reduce((sum, text) => sum + (text.split('.')[1]?.length ?? 0), 0);
  const product = texts.reduce((total, text) => total * BigInt(text.replace('.', '')), 1n);
  return addDecimals(`${product}e-${decimals}`);
}
