import { cutText } from '../../utils/cutText';

/** Before an emoji's name, such as ":qav_heart:", that the cut would leave half of. */
function endBeforeName(text: string, end: number) {
  for (const { 0: name, index } of text.slice(0, end * 2).matchAll(/:[a-z0-9_+-]+:/gi)) {
    if (index >= end) break;
    if (index + name.length > end) return index;
  }
  return end;
}

/** The beginning of a text that is too long, or nothing when it may be shown whole. */
export const getShortContent = (text = '', limitLength: number, shortLength: number) =>
  text.length > limitLength ? cutText(text, endBeforeName(text, shortLength)) : '';
