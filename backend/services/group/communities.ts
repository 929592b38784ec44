// Communities and groups themselves: reading, founding, changing.
import { randomUUID } from 'node:crypto';

import {
  answer,
  body,
  type Call,
  done,
  iso,
  languageOf,
  me,
  messageFor,
  offsetPage,
  query,
  queryList,
  refuse,
  routes,
} from '../../http.ts';
import { categoryOf, type Group, type Privacy, standardSettings } from '../../world/communities.ts';
import { report } from '../reports.ts';
import { uploadOf, urlOf } from '../uploads.ts';
import { holdsName } from '../wallet/names.ts';
import {
  canFind,
  canRead,
  communityById,
  groupById,
  groupsIn,
  isMember,
  ledGroup,
  refuseDeactivated,
} from './access.ts';
import { wanted } from './mine.ts';
import { communityRecord, groupRecord, joinStatusOf } from './records.ts';
import { changePrivacy, privaciesInside } from './settings.ts';

export const communities = routes();

/**
 * The keys are what clients send as categories and interests, and their order here is the order in
 * which the configs list them.
 */
const labels: Record<string, { en: string; vi: string }> = {
  LIFESTYLE: { en: 'Lifestyle', vi: 'Phong cách sống' },
  SELF_IMPROVEMENT: { en: 'Self Improvement', vi: 'Phát triển bản thân' },
  TECHNOLOGY: { en: 'Technology', vi: 'Công nghệ' },
  SOFTWARE_DEVELOPMENT: { en: 'Software Development', vi: 'Phát triển phần mềm' },
  SOCIETY: { en: 'Society', vi: 'Xã hội' },
  SPORT: { en: 'Sports', vi: 'Thể thao' },
  PARENTING: { en: 'Parenting', vi: 'Nuôi dạy con' },
  FOOD: { en: 'Food', vi: 'Ẩm thực' },
  ENVIRONMENT: { en: 'Environment', vi: 'Môi trường' },
  TRAVEL: { en: 'Travel', vi: 'Du lịch' },
  LITERATURE: { en: 'Literature', vi: 'Văn học' },
  PHOTOGRAPHY: { en: 'Photography', vi: 'Nhiếp ảnh' },
};
const mostOwned = 3;
/**
 * Counts the groups inside a community without the community itself.
 */
const mostGroups = 50;
/**
 * The community is level 0, so the deepest group is at level 9.
 */
const mostLevels = 9;

const roots = (c: Call) => [...c.env.state.groups.values()].filter(({ isCommunity }) => isCommunity);
const owned = (c: Call) => roots(c).filter(({ ownerId }) => ownerId === c.get('userId'));

communities.get('/communities/configs', (c) =>
  answer(c, {
    categories: Object.entries(labels).map(([key, names]) => ({ key, label: names[languageOf(c)] })),
    totalOwnedCommunities: owned(c).length,
    limitOwnedCommunities: mostOwned,
  }),
);
const page = (c: Call, list: Group[]) => offsetPage(c, wanted(c, list), (group) => communityRecord(c, group));
/**
 * Vietnamese collation, because plain code order would put letters with diacritics after z.
 */
const byName = (list: Group[]) => list.toSorted((one, other) => one.name.localeCompare(other.name, 'vi'));
communities.get('/communities', (c) => page(c, byName(roots(c))));
communities.get('/communities/search', (c) => page(c, byName(roots(c))));
communities.get('/communities/discover', (c) =>
  page(
    c,
    byName(roots(c)).filter((group) => !isMember(group, c.get('userId'))),
  ),
);
communities.get('/communities/discover/interesting', (c) => {
  const interests = queryList(c, 'interest');
  // Interests in the query replace those of the member's profile; they are not combined.
  const chosen = interests.length ? interests : me(c).interests;
  const fits = ({ categories }: Group) => categories.some((category) => chosen.includes(category));
  const others = roots(c).filter((group) => !isMember(group, c.get('userId')));
  // A fitting community counts 1, another 0: if only the first fits, 0 - 1 = -1 puts it in front.
  // The sort is stable, so within both halves the order of the state remains.
  return page(
    c,
    others.toSorted((one, other) => Number(fits(other)) - Number(fits(one))),
  );
});

communities.get('/communities/:id', (c) =>
  answer(c, communityRecord(c, communityById(c, c.req.param('id')))),
);
communities.get('/communities/:id/infos', (c) => {
  const { communityId } = communityById(c, c.req.param('id'));
  // The community is itself one of the groups found under its id, hence the minus one.
  return answer(c, {
    totalGroups: groupsIn(c.env.state, communityId).length - 1,
    limitGroups: mostGroups,
    limitGroupLevels: mostLevels,
  });
});
communities.get('/communities/:id/groups/discover', (c) => {
  const { communityId } = communityById(c, c.req.param('id'));
  const list = groupsIn(c.env.state, communityId).filter(
    (group) => !group.isCommunity && canFind(c.env.state, group, c.get('userId')),
  );
  return offsetPage(c, wanted(c, list), (group) => groupRecord(c, group));
});
communities.post('/communities/:id/complete-setups', (c) => {
  const root = communityById(c, c.req.param('id'));
  if (root.ownerId !== c.get('userId')) refuse(403, 'forbidden');
  // The Set keeps a repeated call from adding a second DONE.
  root.setups = [...new Set([...root.setups, 'DONE'])];
  return done(c);
});
communities.put('/communities/:id/group-structure/collapse/:groupId', async (c) => {
  const { status } = await body<{ status: boolean }>(c);
  // The key joins member and group, so each member folds the tree for themselves. Looking the
  // group up first refuses one that the member may not know of.
  const key = `${c.get('userId')} ${groupById(c, c.req.param('groupId')).id}`;
  if (status) c.env.state.collapsed.add(key);
  else c.env.state.collapsed.delete(key);
  return done(c);
});
// Both methods share one handler: POST links and DELETE unlinks, each for the owner alone.
for (const isLinkedNft of [true, false]) {
  communities.on(isLinkedNft ? 'POST' : 'DELETE', '/communities/:id/nft-linking', async (c) => {
    const root = communityById(c, c.req.param('id') ?? '');
    if (root.ownerId !== c.get('userId')) refuse(403, 'forbidden');
    // Ownership is asked only when linking; unlinking must also work for an owner who no longer
    // holds the name. The link rests on the present name, which is why renaming is refused while
    // it lasts.
    if (isLinkedNft && !(await holdsName(c, 'ocnft', root.name))) refuse(403, 'user.ownership_nft.not_owned');
    root.isLinkedNft = isLinkedNft;
    return done(c, `community.nft.${isLinkedNft ? 'linked' : 'unlinked'}`);
  });
}

/**
 * The type promises every field, but a request may leave out any of them, so the handlers check
 * for undefined or fall back to a default.
 */
interface GroupBody {
  name: string;
  description: string;
  privacy: Privacy;
  categories: string[];
  languages: string[];
  parentId: string;
  iconId: string;
  backgroundImgId: string;
}
const checkedName = (name: unknown) =>
  typeof name === 'string' && name.trim() && name.length <= 64
    ? name.trim()
    : refuse(400, 'api.validation_error');

/** A community or, inside a parent, a group. */
function addGroup(c: Call, sent: Partial<GroupBody>, parent?: Group) {
  const { state } = c.env;
  const userId = c.get('userId');
  const id = randomUUID();
  // A group takes over its parent's topic. A community gets the first topic whose category was
  // sent, or else neighbourhood. The paths of the first icon and cover are built from it too.
  const topic =
    parent?.topic ??
    (Object.keys(categoryOf) as Group['topic'][]).find((one) => sent.categories?.includes(categoryOf[one])) ??
    'neighbourhood';
  // Without a parent this becomes a community: level 0, a communityId of its own and the founder
  // as owner. A group gets no ownerId. In both cases the founder is the first member and admin. A
  // bad name is refused while this object is being built, before anything is stored.
  const group: Group = {
    id,
    communityId: parent?.communityId ?? randomUUID(),
    parentId: parent?.id,
    level: parent ? parent.level + 1 : 0,
    name: checkedName(sent.name),
    icon: `/pictures/groups/${topic}-${id.slice(0, 8)}.jpg`,
    cover: `/pictures/covers/${topic}-${id.slice(0, 8)}.jpg`,
    description: sent.description ?? '',
    privacy: sent.privacy ?? 'OPEN',
    language: me(c).locale,
    topic,
    categories: sent.categories ?? parent?.categories ?? [],
    createdAt: state.now(),
    isCommunity: !parent,
    members: new Set([userId]),
    admins: new Set([userId]),
    ownerId: parent ? undefined : userId,
    referralCode: id.slice(0, 8),
    settings: {
      ...standardSettings,
      isActiveReferralCode: sent.privacy !== 'PRIVATE' && sent.privacy !== 'SECRET',
    },
    questions: [],
    setups: [],
    history: [],
  };
  state.groups.set(id, group);
  return group;
}
communities.post('/communities', async (c) => {
  const sent = await body<GroupBody>(c);
  // A community is either OPEN or PRIVATE, and OPEN if nothing was sent; the other kinds are for
  // groups inside.
  if (!['OPEN', 'PRIVATE'].includes(sent.privacy ?? 'OPEN')) refuse(400, 'api.validation_error');
  // With 2 owned a third can be founded, with 3 the next is refused.
  if (owned(c).length >= mostOwned) refuse(400, 'community.limit_exceeded');
  return answer(c, communityRecord(c, addGroup(c, sent)), messageFor(c, 'community.created'));
});
communities.post('/communities/:id/groups', async (c) => {
  const sent = await body<GroupBody>(c);
  const root = communityById(c, c.req.param('id'));
  const parent = sent.parentId ? c.env.state.groups.get(sent.parentId) : root;
  // An unknown parent yields undefined here, so it gets the same 404 as a parent from another
  // community.
  if (parent?.communityId !== root.communityId) return refuse(404, 'group.get.not_found');
  // The right is needed in the parent, not just in the community: keysOf gives nothing to those
  // who aren't members of that very group.
  ledGroup(c, parent.id, 'create_delete_archive_groups');
  if (!privaciesInside(parent).includes(sent.privacy ?? 'OPEN')) refuse(400, 'api.validation_error');
  // The count includes the community itself: 50 entries are 49 groups and leave room for one more,
  // 51 are full. A parent at level 8 may get a child at level 9, one at level 9 may not.
  if (parent.level >= mostLevels || groupsIn(c.env.state, root.communityId).length > mostGroups) {
    refuse(400, 'group.limit_exceeded');
  }
  return answer(c, groupRecord(c, addGroup(c, sent, parent)), messageFor(c, 'group.created'));
});

communities.get('/groups/:id', (c) => {
  const group = groupById(c, c.req.param('id'));
  refuseDeactivated(c, group);
  return answer(c, { group: groupRecord(c, group), joinStatus: joinStatusOf(c, group) });
});
communities.put('/groups/:id', async (c) => {
  // Either right is enough to get this far; the loop below then asks for the right that belongs to
  // each field sent. Name and privacy together need both, and that is settled before anything
  // changes.
  const group = ledGroup(c, c.req.param('id'), 'edit_info', 'edit_privacy');
  const sent = await body<GroupBody>(c);
  const { privacy } = sent;
  for (const name of Object.keys(sent))
    ledGroup(c, group.id, /privacy/i.test(name) ? 'edit_privacy' : 'edit_info');
  // Sending the unchanged name along is fine, so a form may submit all its fields.
  if (sent.name !== undefined && sent.name !== group.name && group.isLinkedNft) {
    refuse(400, 'community.name.linked');
  }
  const eventTime = iso(c.env.state.now());
  if (sent.name !== undefined && sent.name !== group.name) {
    group.name = checkedName(sent.name);
    // New entries go to the front, as the history is read from its start. A name and a privacy
    // changed in one request share the same time.
    group.history.unshift({ eventTime, data: { name: { new: group.name } } });
  }
  if (privacy && privacy !== group.privacy) {
    changePrivacy(c, group, privacy);
    group.history.unshift({ eventTime, data: { privacy: { new: privacy } } });
  }
  // Leaving the description out keeps it, while null or an empty text clears it. An empty list of
  // categories or languages likewise replaces the old one, since an empty array is truthy.
  if (sent.description !== undefined) group.description = sent.description ?? '';
  if (sent.categories) group.categories = sent.categories;
  if (sent.languages) group.languages = sent.languages;
  // Gives undefined when no upload is found for the id, and then the present picture stays.
  const picture = (id?: string) => {
    const upload = uploadOf(c, id);
    return upload && urlOf(c.env.state, upload);
  };
  const [icon, cover] = [picture(sent.iconId), picture(sent.backgroundImgId)];
  if (icon) {
    group.icon = icon;
    group.setups.push('AVATAR');
  }
  if (cover) {
    group.cover = cover;
    group.setups.push('COVER');
  }
  return answer(
    c,
    { group: groupRecord(c, group), joinStatus: joinStatusOf(c, group) },
    messageFor(c, 'group.saved'),
  );
});
communities.get('/groups/:id/history', (c) => {
  const group = groupById(c, c.req.param('id'));
  // Stricter than finding the group: a PRIVATE one can be opened by outsiders, but its history is
  // for members.
  if (!canRead(c.env.state, group, c.get('userId'))) refuse(403, 'forbidden');
  const { history } = group;
  // The cursor is a plain offset, and one that isn't a number counts as 0. With 60 entries the
  // pages start at 0, 25 and 50; the last has no next, as 75 is past the end.
  const start = Number(query(c, 'cursor') ?? 0) || 0;
  const next = start + 25 < history.length ? String(start + 25) : null;
  return answer(c, history.slice(start, start + 25), { cursors: { next, prev: null } });
});

/**
 * The children have the same shape, so reasons can be nested to any depth.
 */
type Reason = [id: string, en: string, vi: string, children?: Reason[]];
const memberReasons: Reason[] = [
  ['SPAM', 'Spam', 'Spam'],
  ['BULLY_THREATEN_HARASS', 'Bullying, threatening or harassing', 'Bắt nạt, đe dọa hoặc quấy rối'],
  [
    'VIOLENT_PORN_SEX',
    'Violent, pornographic, or sexually explicit',
    'Bạo lực, khiêu dâm hoặc nội dung tình dục',
  ],
  ['FAKE', 'Pretending to be someone else', 'Mạo danh người khác'],
  ['ILLEGAL', 'Illegal', 'Trái pháp luật'],
  ['OTHERS', 'Others', 'Khác'],
];
const communityReasons: Reason[] = [
  ['SPAM', 'Spam', 'Spam'],
  [
    'HARMFUL',
    'Harmful contents',
    'Nội dung gây hại',
    [
      ['HARMFUL_HATE', 'Hate speech', 'Ngôn từ thù ghét'],
      ['HARMFUL_VIOLENCE', 'Violence', 'Bạo lực'],
      ['HARMFUL_SEXUAL', 'Sexual contents', 'Nội dung tình dục'],
      ['HARMFUL_SELF', 'Suicide or self-injury', 'Tự tử hoặc tự gây thương tích'],
    ],
  ],
  [
    'FRAUD',
    'Fraud',
    'Lừa đảo',
    [
      ['FRAUD_SCAM', 'Money or investment scam', 'Lừa đảo tiền bạc hoặc đầu tư'],
      ['FRAUD_FAKE', 'Pretends to be another community', 'Mạo danh cộng đồng khác'],
    ],
  ],
  ['ILLEGAL', 'Illegal goods or services', 'Hàng hóa hoặc dịch vụ trái phép'],
  ['OTHERS', 'Others', 'Khác'],
];
/**
 * Only the caller's language is sent. A reason without children gets an empty list, which also
 * ends the recursion: SPAM becomes the id SPAM, the value Spam and no children.
 */
function reasonRecords(c: Call, reasons: Reason[]): object[] {
  return reasons.map(([id, en, vi, children = []]) => ({
    id,
    value: { en, vi }[languageOf(c)],
    children: reasonRecords(c, children),
  }));
}
communities.get('/member-report-reasons', (c) => answer(c, reasonRecords(c, memberReasons)));
communities.get('/community-report-reasons', (c) => answer(c, reasonRecords(c, communityReasons)));

const sentReason = async (c: Call) => (await body<{ reason: string }>(c)).reason;
// The community is looked up before the body is read, so an unknown or deactivated one is refused
// whatever the reason.
communities.post('/communities/:id/reports', async (c) =>
  report(c, communityById(c, c.req.param('id')).communityId, await sentReason(c)),
);
communities.post('/communities/:id/member-reports', async (c) => {
  const { communityId } = communityById(c, c.req.param('id'));
  const { userId = '', reason } = await body<{ userId: string; reason: string }>(c);
  // The target joins community and member, which keeps reports of one member in two communities
  // apart, and both apart from the report below, whose target is the member's id alone.
  return report(c, `${communityId} ${userId}`, reason);
});
communities.post('/users/:id/member-reports', async (c) => report(c, c.req.param('id'), await sentReason(c)));
