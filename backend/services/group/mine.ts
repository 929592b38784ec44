// What a member has to do with communities: lists, pins, badges, audiences.
import {
  answer,
  body,
  type Call,
  done,
  flag,
  offsetPage,
  query,
  queryList,
  refuse,
  routes,
} from '../../http.ts';
import { matches, plain } from '../../words.ts';
import { badgesOf } from '../../world/badges.ts';
import type { Group } from '../../world/communities.ts';
import { cities, countries, languages } from '../../world/places.ts';
import { findPeople } from '../user/people.ts';
import { pictureUrl } from '../user/records.ts';
import { canFind, communityById, groupsIn, isMember, keysOf, may, outerGroups, rootOf } from './access.ts';
import { communityRecord, groupRecord, treeOf } from './records.ts';

export const mine = routes();

mine.get('/me/permissions', (c) => {
  const { state } = c.env;
  const [communities, groups]: Record<string, string[]>[] = [{}, {}];
  for (const group of state.groups.values()) {
    const keys = keysOf(state, group, c.get('userId'));
    if (!keys.length) continue;
    groups![group.id] = keys;
    if (group.isCommunity) communities![group.communityId] = keys;
  }
  return answer(c, { communities, groups });
});
mine.get('/me/permissions/can-cud-tags/community/:id', (c) =>
  answer(c, may(c, communityById(c, c.req.param('id')), 'cud_tags')),
);

/** Groups that fit what is typed and the categories chosen. */
export function wanted(c: Call, groups: Group[]) {
  const key = plain((query(c, 'key') ?? '').trim());
  const categories = queryList(c, 'categories');
  return groups.filter(
    (group) =>
      !rootOf(c.env.state, group.communityId)!.isDeactivated &&
      (!key || matches(key, group.name)) &&
      (!categories.length || categories.some((category) => group.categories.includes(category))),
  );
}
const byName = (one: Group, other: Group) => one.name.localeCompare(other.name, 'vi');
const all = (c: Call) => [...c.env.state.groups.values()];
const joined = (c: Call) => all(c).filter((group) => isMember(group, c.get('userId')));
const leads = (c: Call, group: Group) => group.admins.has(c.get('userId'));
const pins = (c: Call) => c.env.state.pinnedCommunities.get(c.get('userId')) ?? [];

const joinedCommunities = (c: Call) => joined(c).filter(({ isCommunity }) => isCommunity);
const communityPage = (c: Call, list: Group[]) =>
  offsetPage(c, wanted(c, list).toSorted(byName), (group) => communityRecord(c, group));
const groupPage = (c: Call, list: Group[]) =>
  offsetPage(c, wanted(c, list).toSorted(byName), (group) => {
    const { createdAt: _, description: __, ...row } = groupRecord(c, group);
    return row;
  });

const withoutPins = (c: Call) => (query(c, 'includePinned') === 'false' ? new Set(pins(c)) : new Set());
mine.get('/me/communities', (c) => {
  const left = withoutPins(c);
  const list = joinedCommunities(c).filter((group) => !left.has(group.communityId));
  return communityPage(c, flag(c, 'managed') ? list.filter((group) => leads(c, group)) : list);
});
mine.get('/me/communities/search', (c) => {
  const left = withoutPins(c);
  return communityPage(
    c,
    joinedCommunities(c).filter((group) => !left.has(group.communityId)),
  );
});
mine.get('/me/communities/manage', (c) =>
  communityPage(
    c,
    joinedCommunities(c).filter((group) => leads(c, group)),
  ),
);
const inner = (c: Call) => joined(c).filter(({ isCommunity }) => !isCommunity);
mine.get('/me/groups', (c) => groupPage(c, inner(c)));
mine.get('/me/groups/manage', (c) =>
  groupPage(
    c,
    inner(c).filter((group) => leads(c, group)),
  ),
);
mine.get('/me/search/groups', (c) => groupPage(c, joined(c)));

const mostPins = 15;
mine.get('/me/communities/pins', (c) =>
  answer(
    c,
    pins(c).map((id) => communityRecord(c, rootOf(c.env.state, id)!)),
  ),
);
mine.put('/me/communities/pins', async (c) => {
  const order = (await body<{ id: string }[]>(c)) as { id: string }[];
  const held = new Set(pins(c));
  const isSame = Array.isArray(order) && order.length === held.size && order.every(({ id }) => held.has(id));
  if (!isSame) refuse(400, 'api.validation_error');
  c.env.state.pinnedCommunities.set(
    c.get('userId'),
    order.map(({ id }) => id),
  );
  return done(c);
});
mine.put('/me/communities/:id/pin', (c) => {
  const { communityId, members } = communityById(c, c.req.param('id'));
  if (!members.has(c.get('userId'))) refuse(403, 'forbidden');
  const others = pins(c).filter((id) => id !== communityId);
  if (others.length >= mostPins) refuse(400, 'community.pin.limit_exceeded');
  c.env.state.pinnedCommunities.set(c.get('userId'), [communityId, ...others]);
  return done(c);
});
mine.put('/me/communities/:id/unpin', (c) => {
  const others = pins(c).filter((id) => id !== c.req.param('id'));
  c.env.state.pinnedCommunities.set(c.get('userId'), others);
  return done(c);
});

mine.get('/me/communities/:id/groups', (c) => {
  const root = communityById(c, c.req.param('id'));
  if (!isMember(root, c.get('userId'))) refuse(403, 'forbidden');
  return answer(c, [treeOf(c, root, (group) => isMember(group, c.get('userId')))]);
});
mine.get('/me/communities/:id/discoverable-groups', (c) => {
  const { state } = c.env;
  const userId = c.get('userId');
  const root = communityById(c, c.req.param('id'));
  const shown = groupsIn(state, root.communityId).filter(
    (group) => !group.isCommunity && canFind(state, group, userId),
  );
  const isJoinedAllInners = shown.length > 0 && shown.every((group) => isMember(group, userId));
  return answer(
    c,
    treeOf(c, root, (group) => shown.includes(group)),
    { infos: { isJoinedAllInners } },
  );
});
mine.get('/me/communities/:id/discoverable-groups/search', (c) => {
  const { state } = c.env;
  const root = communityById(c, c.req.param('id'));
  const isOfMine = query(c, 'listBy') === 'flat';
  const list = groupsIn(state, root.communityId).filter((group) =>
    isOfMine
      ? isMember(group, c.get('userId'))
      : !group.isCommunity && canFind(state, group, c.get('userId')),
  );
  return groupPage(c, list);
});

const setupSteps = ['AVATAR', 'COVER', 'INVITE_MEMBERS', 'CREATE_POST', 'CREATE_GROUP'];
mine.get('/manage/communities', (c) => {
  const { accounts, members } = c.env.state;
  const userId = c.get('userId');
  const { profiles } = accounts.get(members.get(userId)!.accountId)!;
  const owners = flag(c, 'includeAllProfiles') ? profiles : [userId];
  const owned = all(c).filter(({ ownerId }) => ownerId && owners.includes(ownerId));
  const record = (group: Group) => {
    const { createdAt: _, description: __, ...community } = communityRecord(c, group);
    const setups = community.setups.includes('DONE') ? setupSteps : community.setups;
    return { ...community, setups, allSetupCount: setupSteps.length };
  };
  return answer(c, { owned: owned.map(record) });
});

const badgeRecord = (
  c: Call,
  { icon, ...rest }: { id: string; name: string; icon: string },
  isNew?: boolean,
) => ({
  ...rest,
  iconUrl: pictureUrl(c, icon),
  isNew,
});
mine.get('/me/owned-badges', (c) => {
  const { owned, showing, unseen } = badgesOf(c.env.state, c.get('userId'));
  const every = owned.flatMap(({ badges }) => badges);
  return answer(c, {
    ownedBadges: owned.map(({ badges, ...community }) => ({
      ...community,
      badges: badges.map((badge) => badgeRecord(c, badge, unseen.has(badge.id))),
    })),
    showingBadges: showing.map((id) =>
      badgeRecord(
        c,
        every.find((badge) => badge.id === id)!,
      ),
    ),
    hasNew: unseen.size > 0,
  });
});
mine.put('/me/showing-badges', async (c) => {
  const { badgeIds = [] } = await body<{ badgeIds: string[] }>(c);
  const held = badgesOf(c.env.state, c.get('userId'));
  const owned = new Set(held.owned.flatMap(({ badges }) => badges.map(({ id }) => id)));
  if (badgeIds.length > 3 || badgeIds.some((id) => !owned.has(id))) refuse(400, 'api.validation_error');
  held.showing = badgeIds;
  return done(c, 'badges.saved');
});
mine.delete('/me/owned-badges/new-label', async (c) => {
  const { badgeIds = [] } = await body<{ badgeIds: string[] }>(c);
  for (const id of badgeIds) badgesOf(c.env.state, c.get('userId')).unseen.delete(id);
  return done(c);
});

mine.get('/chat/channels/unread', (c) =>
  answer(
    c,
    Object.entries(c.env.state.unreadChannels.get(c.get('userId')) ?? {}).map(
      ([channelId, mentionCountRoot]) => ({ channelId, mentionCountRoot }),
    ),
  ),
);

/** Where a member may publish. */
const audience = (c: Call, group: Group) => ({
  ...groupRecord(c, group),
  parents: outerGroups(c.env.state, group)
    .map(({ id }) => id)
    .toReversed(),
});
/** Series are for those who lead a group. */
const wantedRight = (c: Call) => (query(c, 'content') === 'series' ? 'crud_series' : 'crud_post_article');
mine.get('/post-audiences', (c) => {
  const right = wantedRight(c);
  const open = joined(c).filter((group) => may(c, group, right));
  return offsetPage(c, wanted(c, open).toSorted(byName), (group) => audience(c, group));
});
mine.get('/post-audiences/trees', (c) =>
  answer(
    c,
    joinedCommunities(c)
      .toSorted(byName)
      .map((root) => treeOf(c, root, (group) => isMember(group, c.get('userId')))),
  ),
);

mine.get('/users', findPeople);
mine.get('/languages', (c) => answer(c, languages));
mine.get('/countries', (c) => answer(c, countries()));
mine.get('/cities', (c) => answer(c, cities));

/** A page that the composer links to; nothing is fetched from this machine. */
mine.get('/url-metadata', (c) => {
  const url = URL.parse(query(c, 'url') ?? '');
  if (!url || !/^https?:$/.test(url.protocol)) return refuse(400, 'api.validation_error');
  const words = url.pathname.split(/[/_.-]+/).filter((word) => /^\p{L}+$/u.test(word));
  const title = words.join(' ') || url.hostname;
  return answer(c, {
    url: url.href,
    domain: url.hostname,
    title: title[0]!.toUpperCase() + title.slice(1),
    description: `A page of ${url.hostname}`,
    image: `${c.env.state.url}/pictures/1200x675/link-${url.hostname}.jpg`,
  });
});
