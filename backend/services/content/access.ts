import { type Call, refuse } from '../../http.ts';
import type { Content } from '../../world/contents.ts';
import { canRead, may } from '../group/access.ts';
import { hasReported, isReportedAway } from '../reports.ts';
import { allComments, audienceGroup } from './records.ts';

export const groupsOf = (c: Call, { groupIds }: Content) =>
  groupIds.map((groupId) => c.env.state.groups.get(groupId)!);
export const isMine = (c: Call, { actorId }: Content) => actorId === c.get('userId');
export const isJoined = (c: Call, content: Content) =>
  groupsOf(c, content).some(({ members }) => members.has(c.get('userId')));
/** Whether one of its groups lets the member read it, and so react and comment, also as a guest. */
export const isReadable = (c: Call, content: Content) =>
  !isReportedAway(c, content) &&
  groupsOf(c, content).some(
    (group) =>
      !group.isDeactivated &&
      !content.hiddenIn.includes(group.id) &&
      canRead(c.env.state, group, c.get('userId')),
  );
export const isOut = ({ status, deleted }: Content) => status === 'PUBLISHED' && !deleted;

/** What belongs into a member's lists. Nobody sees again what they have reported. */
export const isListed = (c: Call, content: Content) =>
  isOut(content) && !hasReported(c, content.id) && isReadable(c, content);

/** Refuses who may not read it, and tells which groups to join. */
export function readable(c: Call, id: string) {
  const content = c.env.state.contents.get(id);
  if (!content || content.deleted) return refuse(404, 'content.not_found');
  if (isMine(c, content)) return content;
  // Who looks after its group also sees what waits for its time, and what was hidden there.
  const isWaiting = content.status === 'WAITING_SCHEDULE' || content.status === 'SCHEDULE_FAILED';
  const isHidden = isOut(content) && content.hiddenIn.length > 0;
  if ((isWaiting || isHidden) && leads(c, content, 'role_GROUP_ADMIN')) return content;
  if (!isOut(content)) return refuse(404, 'content.not_found');
  if (isReadable(c, content)) return content;
  const requireGroups = content.groupIds
    .map((groupId) => audienceGroup(c, groupId))
    .filter(({ privacy }) => privacy !== 'SECRET');
  return requireGroups.length
    ? refuse(403, 'content.group_join_required', { errors: { requireGroups } })
    : refuse(403, 'api.forbidden');
}

/** A content of the member's own. */
export function own(c: Call, id: string) {
  const content = readable(c, id);
  return isMine(c, content) ? content : refuse(403, 'api.forbidden');
}

/** Whether the member looks after one of the groups in which it stands. */
export const leads = (c: Call, content: Content, ...asked: string[]) =>
  groupsOf(c, content).some((group) => may(c, group, ...asked));

/** A member's series belongs to its creator, as long as a group lets them; a group's to those who lead it. */
export const mayEditSeries = (c: Call, series: Content) =>
  series.scope === 'MEMBER'
    ? isMine(c, series) && leads(c, series, 'crud_series')
    : leads(c, series, 'role_COMMUNITY_ADMIN', 'role_OWNER', 'role_GROUP_ADMIN');

/** A content that the member may change. */
export function edited(c: Call, id: string) {
  const content = readable(c, id);
  const isAllowed = content.type === 'SERIES' ? mayEditSeries(c, content) : isMine(c, content);
  return isAllowed ? content : refuse(403, 'api.forbidden');
}

/** Every change is newer than the one before, also within a millisecond: the app keeps the newest record. */
export function touch(c: Call, content: Content) {
  content.updatedAt = Math.max(c.env.state.now(), content.updatedAt + 1);
}

export function commentOf(c: Call, id: string) {
  for (const list of c.env.state.comments.values()) {
    const found = list.find((comment) => comment.id === id);
    if (found) return found;
  }
  // A comment that nobody has looked at since the start is not written yet.
  for (const content of c.env.state.contents.values()) {
    if (!content.comments || c.env.state.comments.has(content.id)) continue;
    const found = allComments(c, content).find((comment) => comment.id === id);
    if (found) return found;
  }
  return refuse(404, 'comment.not_found');
}
