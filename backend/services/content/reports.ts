/*
 * Adds up the reports in the state and the counts a content already carries, then pages through
 * those of a member's items with at least one reason.
 */
import { answer, type Call, number, query } from '../../http.ts';

/** Why a content or comment was reported, with the count of each reason. */
export function reasonsOf(c: Call, targetId: string) {
  const counts = new Map(Object.entries(c.env.state.contents.get(targetId)?.reasons ?? {}));
  for (const [key, reason] of c.env.state.reports) {
    // The leading space keeps an id from matching the tail of a longer one.
    if (key.endsWith(` ${targetId}`)) counts.set(reason, (counts.get(reason) ?? 0) + 1);
  }
  return [...counts].map(([reasonType, total]) => ({ reasonType, total }));
}

/** What others have reported of a member's own. */
export function reportedPage<Item extends { id: string }>(
  c: Call,
  mine: Item[],
  show: (item: Item) => object,
) {
  const list = mine
    .map((item) => ({ item, reasonsCount: reasonsOf(c, item.id) }))
    .filter(({ reasonsCount }) => reasonsCount.length);
  const after = query(c, 'after');
  // An unknown cursor gives -1 + 1 = 0, the first page; one found at index 4 starts at 5.
  const start = after ? list.findIndex(({ item }) => item.id === after) + 1 : 0;
  const shown = list.slice(start, start + (number(c, 'limit', 25) || 25));
  return answer(c, {
    list: shown.map(({ item, reasonsCount }) => ({ target: show(item), reasonsCount })),
    meta: { hasNextPage: start + shown.length < list.length, endCursor: shown.at(-1)?.item.id ?? null },
  });
}
