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
  const thousands = (whole.replace(/^0+(?=\d)/, '') || '0').replace(/\B(?=(\d{3})+$)/g, ',');
  const fraction = rest.join('').slice(0, maxDecimals);
  const kept = fraction.replace(/0+$/, '');
  const hasPoint = rest.length > 0 || !/\d/.test(text);
  return {
    shown: hasPoint ? `${thousands}.${fraction}` : thousands,
    value: thousands + (kept && `.${kept}`),
  };
}

const grouped = /^[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/**
 * Where people write 1,5 the keypads of their phones have no point: a comma that was typed or pasted stands for it, unless
 * it parts thousands as the field itself does. `before` is what the field showed.
 */
export function withPoint(typed: string, before: string, decimalSign: string) {
  if (decimalSign !== ',') return typed;
  let [start, end] = [0, 0];
  while (start < before.length && typed[start] === before[start]) start++;
  const rest = Math.min(typed.length, before.length) - start;
  while (end < rest && typed.at(-1 - end) === before.at(-1 - end)) end++;
  const added = typed.slice(start, typed.length - end);
  const kept = typed.slice(0, start) + typed.slice(typed.length - end);
  if (!added.includes(',') || grouped.test(added) || kept.includes('.')) return typed;
  const amount = added.length > 1 ? added.replaceAll('.', '') : added;
  return typed.slice(0, start) + amount.replace(',', '.') + typed.slice(typed.length - end);
}

/** Where the cursor belongs in what is shown, when this much was typed before it. */
export function cursorPlace(shown: string, before: string) {
  let left = removeThousandSeparator(readAmount(before).shown).length;
  let place = 0;
  while (left > 0 && place < shown.length) if (shown[place++] !== ',') left--;
  return place;
}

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
