import { answer, type Call, done, partOf, refuse } from '../http.ts';
import { reportsToHide } from '../world/conversations.ts';

/** Notes why a member reports something: once, and never without a reason. */
export function report(c: Call, targetId: string, reason: string | undefined) {
  if (!reason) return refuse(400, 'api.validation_error');
  const { reports } = c.env.state;
  const key = `${c.get('userId')} ${targetId}`;
  if (reports.has(key)) refuse(400, 'report.existed');
  reports.set(key, reason);
  return done(c, 'report.sent');
}

/** Whether the member who asks has reported it. */
export const hasReported = (c: Call, targetId: string) =>
  c.env.state.reports.has(`${c.get('userId')} ${targetId}`);

/** Why a content or comment was reported, with the count of each reason. */
export function reasonsOf(
  c: Call,
  targetId: string,
  known: Record<string, number> | undefined = c.env.state.contents.get(targetId)?.reasons,
) {
  const counts = new Map(Object.entries(known ?? {}));
  for (const [key, reason] of c.env.state.reports) {
    if (key.endsWith(` ${targetId}`)) counts.set(reason, (counts.get(reason) ?? 0) + 1);
  }
  return [...counts].map(([reasonType, total]) => ({ reasonType, total }));
}

/** Reported so often that only its author still sees it. */
export const isReportedAway = (c: Call, { id, reasons }: { id: string; reasons?: Record<string, number> }) =>
  reasonsOf(c, id, reasons).reduce((sum, { total }) => sum + total, 0) >= reportsToHide;

/** What of a member's own was hidden, and why. */
export function reportedPage<Item extends { id: string; reasons?: Record<string, number> }>(
  c: Call,
  mine: Item[],
  show: (item: Item) => object,
  isHidden = (item: Item) => isReportedAway(c, item),
) {
  const list = mine
    .filter(isHidden)
    .map((item) => ({ item, reasonsCount: reasonsOf(c, item.id, item.reasons) }))
    .filter(({ reasonsCount }) => reasonsCount.length);
  const { shown, meta } = partOf(c, list, ({ item }) => item.id);
  return answer(c, {
    list: shown.map(({ item, reasonsCount }) => ({ target: show(item), reasonsCount })),
    meta,
  });
}
