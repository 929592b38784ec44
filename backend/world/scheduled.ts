import type { Group } from './communities.ts';
import type { Content } from './contents.ts';

const hour = 3_600_000;

/** Several members have written ahead for the first community; the time of one has come, and it was refused. */
export function scheduleSome(now: number, contents: Content[], groups: Map<string, Group>) {
  const [supperClub] = groups.values();
  const authors = new Set<string>();
  const old = contents.toReversed().filter(({ status, type, groupIds, actorId }) => {
    const isOne =
      status === 'PUBLISHED' && type !== 'SERIES' && groupIds[0] === supperClub?.id && !authors.has(actorId);
    if (isOne) authors.add(actorId);
    return isOne;
  });
  const article = old.find(({ type }) => type === 'ARTICLE');
  const posts = old.filter(({ type }) => type === 'POST').slice(0, 3);
  for (const [place, content] of [article, ...posts].entries()) {
    if (!content) continue;
    const isOver = place === 3;
    const time = new Date(now + (isOver ? -6 : 20 + place * 26) * hour);
    time.setMinutes(0, 0, 0);
    Object.assign(content, {
      status: isOver ? 'SCHEDULE_FAILED' : 'WAITING_SCHEDULE',
      scheduledAt: time.toISOString(),
      createdAt: now - (place + 2) * hour,
      updatedAt: now - (place + 2) * hour,
      importantUntil: undefined,
      errorLog: isOver
        ? {
            code: 'content.no_crud_permission_at_group',
            message: '',
            errors: { groupsName: supperClub!.name },
          }
        : undefined,
    });
  }
}
