import { DEFAULT_MAX_SLIPPAGE } from '../../../store/wallet/swapHelpers';

/**
 * What stays of a percentage as it is typed or pasted: one point, two decimals and at most the highest slippage. Where a
 * region writes decimals with a comma, phones offer no point, so a comma stands for it.
 */
export function cleanSlippage(typed: string, decimalSign = '.') {
  let text = decimalSign === ',' ? typed.replace(/,/, '.') : typed;
  if (Number(text) > DEFAULT_MAX_SLIPPAGE) text = String(DEFAULT_MAX_SLIPPAGE);
  if (/^[.,]*$/.test(text)) return '';
  text = text
    .replaceAll('.,', '.')
    .replace(/^\.{2,}/, '')
    .replace(/,{2,}/g, ',')
    .replace(/\.{2,}/g, '.')
    .replace(/[^\d.,]/g, '');
  const [whole = '', ...rest] = text.split('.');
  return rest.length ? `${whole}.${rest.join('').slice(0, 2)}` : whole;
}
