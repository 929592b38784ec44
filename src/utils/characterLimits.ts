import { getRawTextArticle } from './articleBody';
import { escapeMarkDown } from './escapeMarkDown';

/** Of what readers see of a text. */
export const characterLimits = { post: 10_000, article: 50_000, comment: 2000 } as const;
export type LimitedText = keyof typeof characterLimits;

/** Several parts of a screen ask about the same text, which is parsed for an answer. */
let counted = { content: '', length: 0 };
function lengthOf(content: string, type: LimitedText) {
  if (content !== counted.content) {
    const text = type === 'article' ? getRawTextArticle(content) : escapeMarkDown(content);
    const shown = text.replaceAll(/[^\S\r\n]*(\r\n|\n|\r)\s*/g, '');
    counted = { content, length: shown.trim().length };
  }
  return counted.length;
}

/** Marks, line breaks and blanks at the ends of lines don't count. */
export function isCharacterLimitExceeded(content: string, type: LimitedText) {
  const limit = characterLimits[type];
  // Nothing grows when its marks are taken off, so short texts need no look.
  return content.length > limit && lengthOf(content, type) > limit;
}
