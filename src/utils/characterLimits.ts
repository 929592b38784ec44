import { escapeMarkDown } from './escapeMarkDown';

/** Of what readers see of a text. */
export const characterLimits = { post: 10_000, article: 50_000, comment: 2000 } as const;
export type LimitedText = keyof typeof characterLimits;

/** Marks, line breaks and blanks at the ends of lines don't count. */
export function isCharacterLimitExceeded(content: string, type: LimitedText) {
  const limit = characterLimits[type];
  // Nothing grows when its marks are taken off, so short texts need no look.
  if (content.length <= limit) return false;
  return (
    escapeMarkDown(content)
      .replaceAll(/[^\S\r\n]*(\r\n|\n|\r)\s*/g, '')
      .trim().length > limit
  );
}
