// The notifications that members find on their first visit.
import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Invitation } from './invitations.ts';
import {
  contentNews,
  invitationNews,
  type Notification,
  objectOf,
  pathOf,
  quoteOf,
} from './notificationRecords.ts';
import { everyKind, kindOf, type NotificationType } from './notificationTexts.ts';
import type { Member } from './people.ts';
import { type Random, random, seedOf } from './random.ts';

interface World {
  groups: Map<string, Group>;
  members: Map<string, Member>;
  contents: Map<string, Content>;
  invitations: Map<string, Invitation>;
  /**
   * In milliseconds. Times are counted back from here, and the ordinary lists leave out contents
   * made later.
   */
  startedFrom: number;
}

/**
 * In the order in which everyKind lists them, which `manyNotifications` relies on to deal them
 * out.
 */
const types = Object.keys(everyKind) as NotificationType[];
const hour = 3_600_000;
/**
 * `age` is the place in the list as it is being made, not a time. Only the first four can be
 * unseen, and they are never read, so nothing is read without being seen.
 */
const past = (r: Random, age: number) => ({
  id: r.uuid(),
  transactionId: r.uuid(),
  isSeen: age > 3 || r.chance(0.3),
  isRead: age > 3 && r.chance(0.7),
});

/** What a member finds on the first visit: news of the last days from the groups joined. */
export function notificationsOf(world: World, memberId: string): Notification[] {
  const { groups, members, contents, startedFrom } = world;
  const { username } = members.get(memberId)!;
  // Goes by the username that morePlaces.ts brings about; under another name she would get an
  // ordinary list.
  if (username === 'olga.brandt') return manyNotifications(world, memberId);
  // Seeded by the member, so each finds the same list again for the same world.
  const r = random(seedOf(memberId));
  const list: Notification[] = [];
  for (const content of contents.values()) {
    const { status, actorId, groupIds, text, createdAt } = content;
    // Stops at 45 in the order of the map. The sorting comes afterwards and doesn't choose which
    // ones are in.
    if (list.length === 45) break;
    const group = groups.get(groupIds[0]!);
    // Only the first group of a content counts: a member of just its second group hears nothing of
    // it here.
    if (status !== 'PUBLISHED' || createdAt > startedFrom || !group?.members.has(memberId)) continue;
    if (actorId === memberId) {
      const others = [...group.members].filter((id) => id !== memberId);
      const acts = r.some(others, 1 + r.int(9)).map((id) => ({ id: r.uuid(), actorId: id }));
      const activity = { do: [{ id: r.uuid(), type: 'reaction' }], io: [objectOf(content)] };
      const type = 'feed_reaction_feedback';
      // An hour after the content, but never later than the start: for one made 20 minutes before,
      // it is the start itself.
      const [path, updatedAt] = [pathOf(content), Math.min(createdAt + hour, startedFrom)];
      list.push({ ...past(r, list.length), type, activity, acts, path, updatedAt });
    } else if (r.chance(0.3)) {
      const news = contentNews(world, content, text.includes(`@${username}`));
      const acts = [{ id: content.id, actorId }];
      list.push({ ...past(r, list.length), ...news, acts, updatedAt: createdAt });
    }
  }
  return list.toSorted((one, other) => other.updatedAt - one.updatedAt);
}

const changelog = {
  title: 'What is new in this version',
  content:
    '**Comments** load faster.\n\n- Pictures can be zoomed\n- Drafts are saved while you write\n\nThank you for using the app!',
};

/** 500 of every kind there is, each with somewhere to go. */
function manyNotifications(world: World, memberId: string): Notification[] {
  const { groups, members, contents, invitations, startedFrom } = world;
  const r = random(seedOf(memberId));
  const invited = [...invitations.values()].filter(({ inviteeId }) => inviteeId === memberId);
  // A set needs somebody who sent it, as its notification names that person.
  const sets = invited.filter(({ setIds, inviterId }) => setIds && inviterId);
  const single = invited.filter(({ setIds }) => !setIds);
  const places = [...groups.values()].filter((group) => group.members.has(memberId));
  const isHere = ({ groupIds }: Content) => places.some(({ id }) => id === groupIds[0]);
  // Must not be empty: the contents are dealt out by remainder below, and without one there is
  // nothing to take.
  const read = [...contents.values()].filter((one) => one.status === 'PUBLISHED' && isHere(one));
  const others = [...members.values()].filter((one) => one.id !== memberId && !one.isDeactivated);
  const list = Array.from({ length: 500 }, (_, age): Notification => {
    // 40 kinds over 500 places: the first 20 kinds come 13 times, the rest 12 times.
    const type = types[age % types.length]!;
    // These two tell of real invitations, and `shift` uses each only once. Both kinds come 13
    // times, so `single` and `sets` need at least 13 each, or this throws.
    if (type === 'group_invitation_created' || type === 'group_set_invitation_created') {
      return {
        ...past(r, age),
        ...invitationNews(world, (type === 'group_invitation_created' ? single : sets).shift()!, type),
      };
    }
    const content = read[age % read.length]!;
    const place = groups.get(content.groupIds[0]!)!;
    const { isOurs } = kindOf(type);
    // None for the platform's own news, so that its headline begins without names. Otherwise it is
    // one person in six of ten cases, and several in the rest.
    const count = isOurs ? 0 : r.chance(0.6) ? 1 : 2 + r.int(14);
    const po = [{ id: place.id, type: 'group', data: { name: place.name } }];
    const subject = objectOf(content);
    // Kinds with a page of their own. `{id}` is left as it is here and filled in by
    // `notificationRecord`.
    const paths: Partial<Record<NotificationType, string>> = {
      system_maintenance_notify: `notifications/maintenance?start_at=${startedFrom + 8 * hour}&duration=90`,
      system_changelogs: 'notifications/changelogs?id_noti={id}',
      feed_update_report_action: 'notifications/report-action?id_noti={id}',
    };
    // Each is about 42 minutes older than the one before: age 10 lies at least 7 hours back, age
    // 499 more than 14 days. For comments, reactions and reports the content goes into `io`, where
    // `headline` looks first for its word.
    return {
      ...past(r, age),
      type,
      updatedAt: startedFrom - (age + r.int(9) / 10) * 0.7 * hour,
      acts: r.some(others, count).map(({ id }) => ({ id: r.uuid(), actorId: id })),
      activity:
        type === 'system_changelogs'
          ? { do: [{ id: r.uuid(), type: 'app_changelogs', data: changelog }] }
          : /comment|reaction|report/.test(type)
            ? {
                do: [{ id: r.uuid(), type: type.includes('reaction') ? 'reaction' : 'comment' }],
                io: [subject],
                po,
              }
            : { do: [subject], po },
      path:
        paths[type] ??
        (type.startsWith('feed')
          ? pathOf(content)
          : `communities/${place.communityId}${place.isCommunity ? '' : `/groups/${place.id}`}`),
      quote: type.startsWith('feed') && !isOurs ? quoteOf(world, content) : undefined,
      isImportant: age % 9 === 0,
    };
  });
  // Needed although the ages rise, because invitations bring their own dates.
  return list.toSorted((one, other) => other.updatedAt - one.updatedAt);
}
