// What members want to hear of: for the whole account, for a community or group, and for one content.
import { answer, body, type Call, done, flag, languageOf, number, query, refuse, routes } from '../http.ts';
import type { NotificationSetting } from '../state.ts';
import { matches, plain } from '../words.ts';
import type { Group } from '../world/communities.ts';
import type { Language } from '../world/texts.ts';
import { communityById, groupsIn, isMember } from './group/access.ts';
import { pictureUrl } from './user/records.ts';

export const notificationSettings = routes();

/**
 * One line of the settings screen. A child is drawn under its parent, but its choice is stored
 * flat under its own name, so names must be unique across both levels.
 */
interface Entry {
  name: string;
  texts: Record<Language, [title: string, subtitle: string]>;
  hasChannels?: boolean;
  child?: Entry[];
}
const entry = (
  name: string,
  en: [string, string],
  vi: [string, string],
  rest?: Omit<Entry, 'name' | 'texts'>,
) => ({ name, texts: { en, vi }, ...rest });
const hasChannels = true;

const entries: Entry[] = [
  entry(
    'generic',
    ['All notifications', 'Turn everything on or off.'],
    ['Tất cả thông báo', 'Bật hoặc tắt toàn bộ.'],
  ),
  entry(
    'comment',
    ['Comments', 'When somebody comments on your content, or answers you.'],
    ['Bình luận', 'Khi có người bình luận bài của bạn, hoặc phản hồi bạn.'],
    {
      child: [
        entry('comment_content', ['Comments on content', ''], ['Bình luận về nội dung', ''], { hasChannels }),
        entry('comment_reply', ['Replies to comments', ''], ['Phản hồi bình luận', ''], { hasChannels }),
      ],
    },
  ),
  entry('mention', ['Mentions', 'When somebody mentions you.'], ['Nhắc tên', 'Khi có người nhắc đến bạn.'], {
    hasChannels,
  }),
  entry(
    'reaction',
    ['Reactions', 'When somebody reacts to your content.'],
    ['Bày tỏ cảm xúc', 'Khi có người thả cảm xúc cho bài của bạn.'],
    { hasChannels },
  ),
  entry(
    'email',
    ['E-mails', 'What we write to you about.'],
    ['Email', 'Những gì chúng tôi gửi vào hộp thư của bạn.'],
    {
      child: [
        entry(
          'email_important_content',
          ['Important content', 'When somebody marks content as important.'],
          ['Nội dung quan trọng', 'Khi có nội dung được đánh dấu quan trọng.'],
        ),
        entry(
          'email_content_mentions',
          ['Mentions in content', 'When somebody mentions you.'],
          ['Nhắc tên trong nội dung', 'Khi có người nhắc đến bạn.'],
        ),
      ],
    },
  ),
];
/**
 * Gathers two levels only: the entries and their direct children. A setting nested deeper would be
 * drawn by settingRecord but refused by the patch below.
 */
const names = new Set(entries.flatMap(({ name, child = [] }) => [name, ...child.map((one) => one.name)]));

/** The entry at the top under which a setting stands. */
export const categoryOf = (name: string) =>
  entries.find((one) => one.child?.some((child) => child.name === name))?.name ?? name;

const heldBy = (c: Call) => c.env.state.notificationSettings.get(c.get('userId')) ?? {};

function settingRecord(c: Call, { name, texts, hasChannels: has, child = [] }: Entry): object {
  const [title, subtitle] = texts[languageOf(c)];
  // Members store only what they changed; a name without a record counts as enabled. Stored
  // channels are laid over the defaults below, so { push: false } comes out as in-app on and push
  // off, and entries without channels give undefined there.
  const { enable = true, channels } = heldBy(c)[name] ?? {};
  return {
    name,
    title,
    subtitle,
    enable,
    child: child.map((one) => settingRecord(c, one)),
    channels: has ? { inApp: true, push: true, ...channels } : undefined,
  };
}
notificationSettings.get('/settings', (c) =>
  answer(
    c,
    entries.map((one) => settingRecord(c, one)),
  ),
);

interface SentSetting extends Partial<NotificationSetting> {
  name: string;
  child?: SentSetting[];
}
notificationSettings.patch('/settings', async (c) => {
  const sent = await body<SentSetting>(c);
  // Changes gather in this copy and are stored after the whole tree has been merged. A refused
  // name anywhere in it therefore leaves the earlier settings as they were.
  const held = { ...heldBy(c) };
  const merge = ({ name = '', enable, channels, child = [] }: Partial<SentSetting>) => {
    // A missing name becomes an empty string, which is not in the set, so it is refused like an
    // unknown one.
    if (!names.has(name)) refuse(400, 'api.validation_error');
    const known = held[name];
    // Fields that were not sent keep their stored value. With { enable: false, channels: { push:
    // false } } held and { channels: { inApp: false } } sent, the result stays disabled and has
    // both channels off. A new object is built each time, because the copy above is shallow and
    // still shares its records with the state.
    held[name] = { enable: enable ?? known?.enable ?? true, channels: { ...known?.channels, ...channels } };
    child.forEach(merge);
  };
  merge(sent);
  c.env.state.notificationSettings.set(c.get('userId'), held);
  return done(c);
});

/** Whether a member hears of one content or group. */
notificationSettings.get('/settings/specific/:id', (c) =>
  answer(c, { enable: !c.env.state.muted.has(`${c.get('userId')} ${c.req.param('id')}`) }),
);
notificationSettings.put('/settings/specific/:id', async (c) => {
  const { enable = flag(c, 'enable') } = await body<{ enable: boolean }>(c);
  // Only silence is stored, so an id without a key counts as on. The key must be built just as in
  // the route above that reads it.
  const key = `${c.get('userId')} ${c.req.param('id')}`;
  if (enable) c.env.state.muted.delete(key);
  else c.env.state.muted.add(key);
  return done(c, enable ? 'notification.on' : 'notification.off');
});

/**
 * The groups of a community that the member has joined. It refuses those outside the community
 * itself, so some routes call it for that check alone and drop the result.
 */
const mine = (c: Call, communityId: string) => {
  const root = communityById(c, communityId);
  if (!isMember(root, c.get('userId'))) refuse(403, 'forbidden');
  return groupsIn(c.env.state, communityId).filter((group) => isMember(group, c.get('userId')));
};
const ofPlace = (c: Call, id: string) => c.env.state.placeSettings.get(`${c.get('userId')} ${id}`);

function groupSetting(c: Call, { id: groupId, communityId }: Group) {
  // Nothing stored means enabled, with the flag off and both channels on.
  const { enable = true, flag: value = false, channels } = ofPlace(c, groupId) ?? {};
  return {
    groupId,
    communityId,
    enable,
    flag: { value },
    channels: { inApp: true, push: true, ...channels },
  };
}
notificationSettings.get('/settings/advanced/:communityId', (c) => {
  const communityId = c.req.param('communityId');
  mine(c, communityId);
  return answer(c, [{ communityId, enable: ofPlace(c, communityId)?.enable ?? true }]);
});
notificationSettings.post('/settings/advanced/:communityId', async (c) => {
  const { groupIds = [] } = await body<{ groupIds: string[] }>(c);
  // Asked groups that the member has not joined are left out without an error. The answer follows
  // the order of the community's groups, not that of groupIds, and an id sent twice gives one
  // record.
  const groups = mine(c, c.req.param('communityId')).filter(({ id }) => groupIds.includes(id));
  return answer(
    c,
    groups.map((group) => groupSetting(c, group)),
  );
});
notificationSettings.get('/settings/advanced/:communityId/groups', (c) => {
  const key = plain((query(c, 'key') ?? '').trim());
  // An empty key lets each name through. Sorting by level comes before the cut, so that all pages
  // are taken from one order.
  const found = mine(c, c.req.param('communityId'))
    .filter(({ name }) => !key || matches(key, name))
    .toSorted((one, other) => one.level - other.level);
  const start = number(c, 'offset', 0, Infinity);
  // A limit of 0 falls back to 20. With 45 groups found and an offset of 40, five are shown, and
  // 40 + 5 is not below 45, so there is no next page.
  const shown = found.slice(start, start + (number(c, 'limit', 20) || 20));
  return answer(c, {
    groups: shown.map((group) => ({
      id: group.id,
      name: group.name,
      icon: pictureUrl(c, group.icon),
      privacy: group.privacy,
      setting: groupSetting(c, group),
    })),
    metadata: { hasNextPage: start + shown.length < found.length },
  });
});

type PlaceSetting = Partial<NotificationSetting> & { flag?: boolean };
/**
 * Stores a change for a community or a group alike, since both share one map keyed by member and
 * id. It does not check membership: callers must do that first.
 */
async function change(c: Call, id: string) {
  const { enable, channels, flag: isOwn } = await body<PlaceSetting>(c);
  // Leaving a field out is allowed, but null is not, because its typeof is 'object'.
  if ([enable, isOwn].some((value) => !['boolean', 'undefined'].includes(typeof value)))
    refuse(400, 'api.validation_error');
  const held = ofPlace(c, id);
  // Unsent fields keep what was held: sending { enable: false } leaves an earlier flag and the
  // channels in place.
  c.env.state.placeSettings.set(`${c.get('userId')} ${id}`, {
    enable: enable ?? held?.enable ?? true,
    flag: isOwn ?? held?.flag,
    channels: { ...held?.channels, ...channels },
  });
  return done(c);
}
notificationSettings.patch('/settings/advanced/:communityId', (c) => {
  mine(c, c.req.param('communityId'));
  return change(c, c.req.param('communityId'));
});
notificationSettings.patch('/settings/advanced/:communityId/:groupId', (c) => {
  const groupId = c.req.param('groupId');
  // The group must belong to the community in the address as well as have the member in it, so a
  // joined group under another community's id is refused too.
  const isIn = mine(c, c.req.param('communityId')).some(({ id }) => id === groupId);
  return isIn ? change(c, groupId) : refuse(403, 'forbidden');
});
