import { isSameAddress } from '../../wallet-core/records';

/** Fields show 1,234.5; whatever reckons with it or sends it needs 1234.5. */
export const removeThousandSeparator = <Text extends string | undefined>(amount: Text) =>
  amount?.replaceAll(',', '') as Text;

const maxDecimals = 8;

/**
 * What an amount's field shows for a typed or pasted text, and what its form keeps. While somebody types, a point or
 * zeros at the end stay on show.
 */
export function readAmount(typed: string) {
  const text = typed.replace(/[^\d.,]/g, '').replace(/^\.{2,}/, '');
  if (!text) return { shown: '', value: '' };
  const [whole = '', ...rest] = text.replaceAll(',', '').split('.');
  const grouped = (whole.replace(/^0+(?=\d)/, '') || '0').replace(/\B(?=(\d{3})+$)/g, ',');
  const fraction = rest.join('').slice(0, maxDecimals);
  const kept = fraction.replace(/0+$/, '');
  const hasPoint = rest.length > 0 || !/\d/.test(text);
  return { shown: hasPoint ? `${grouped}.${fraction}` : grouped, value: grouped + (kept && `.${kept}`) };
}

/** Where people write 1,5 the keypads of their phones have no point. The field's own commas never stand at its end. */
export const withPoint = (typed: string, before: string, mark = (1.5).toLocaleString()[1]) =>
  mark === ',' && typed === `${before},` && !before.includes('.') ? `${before}.` : typed;

interface Checked {
  recipientInfo: object;
  estimateTransactionFee: object;
  prevStateInfo: { addressTo?: string; amount?: string };
}

/** Whether a payment has to be checked before it may go on: it never was, or the form has changed since. */
export function getStateBottomButtom(
  { recipientInfo, estimateTransactionFee, prevStateInfo: checked }: Checked,
  address: string | undefined,
  amount: string | undefined,
) {
  const isUnchecked = !Object.keys(recipientInfo).length && !Object.keys(estimateTransactionFee).length;
  const isSamePlace = address === checked.addressTo || isSameAddress(address, checked.addressTo);
  return isUnchecked || !isSamePlace || removeThousandSeparator(amount) !== checked.amount;
}
