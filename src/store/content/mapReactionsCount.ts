import type { WireReactionCounts } from '../../api/contentTypes';
import { formatReactionsCountArrayToObject } from './reactions';

/** Keys among the counts that are no reactions. */
export const blacklistReactions = ['comment', 'comment_count', 'mark_as_read'];

/** Tells of each reaction that somebody has given. */
export function mapReactionsCount(
  counts: WireReactionCounts | null | undefined,
  tell: (name: string, count: number) => void,
) {
  for (const [name, count] of Object.entries(formatReactionsCountArrayToObject(counts))) {
    if (count > 0 && !blacklistReactions.includes(name)) tell(name, count);
  }
}
