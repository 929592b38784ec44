// What the menu of a content does.
import { walletOf } from '../../chain/wallets.ts';
import { answer, body, type Call, done, flag, iso, partOf, refuse, routes } from '../../http.ts';
import { slugOf } from '../../words.ts';
import type { Group } from '../../world/communities.ts';
import type { Content } from '../../world/contents.ts';
import { random, seedOf } from '../../world/random.ts';
import { canRead, groupById, may } from '../group/access.ts';
import { tellOfHiding, tellOfReport } from '../news.ts';
import { isReportedAway, report } from '../reports.ts';
import { groupsOf, isListed, isMine, leads, mayEditSeries, own, readable, touch } from './access.ts';
import { actorOf, audienceGroup, contentRecord } from './records.ts';

export const menu = routes();
const mayPin = (c: Call, content: Content) => leads(c, content, 'pin_content');

menu.get('/contents/:id/menu-settings', (c) => {
  const { state } = c.env;
  const content = readable(c, c.req.param('id'));
  const { id, type, quiz, seo } = content;
  const [mine, leader] = [isMine(c, content), leads(c, content, 'role_GROUP_ADMIN')];
  const isArticleOrPost = type !== 'SERIES';
  const isEditor = isArticleOrPost ? mine : mayEditSeries(c, content);
  return answer(c, {
    canEdit: isEditor,
    canEditSetting: mine || leader,
    isSave: state.saved.get(c.get('userId'))?.has(id) ?? false,
    canCopyLink: true,
    canViewReactions: true,
    canViewSeries: [...state.contents.values()].some(
      ({ itemIds, deleted }) => !deleted && itemIds.includes(id),
    ),
    canPinContent: mayPin(c, content),
    canCreateQuiz: mine && isArticleOrPost && !quiz,
    canEditQuiz: mine && quiz !== undefined,
    canDeleteQuiz: mine && quiz !== undefined,
    canDelete: isEditor,
    canReportContent: !mine && !state.reports.has(`${c.get('userId')} ${id}`),
    canReportMember: !mine,
    canHideContent: leader && !mine,
    isEnableNotifications: !state.muted.has(`${c.get('userId')} ${id}`),
    canSendMessage: groupsOf(c, content).some((group) => may(c, group, 'send_message')),
    canEditDonation: mine && isArticleOrPost,
    isEnableDonation: content.isDonationEnabled,
    canCreateSeoContent: mine && isArticleOrPost && !seo,
    canEditSeoContent: mine && seo !== undefined,
  });
});

menu.post('/contents/:id/save', (c) => {
  const { id } = readable(c, c.req.param('id'));
  const { saved } = c.env.state;
  saved.set(c.get('userId'), new Set(saved.get(c.get('userId'))).add(id));
  return done(c, 'content.saved');
});
menu.delete('/contents/:id/unsave', (c) => {
  c.env.state.saved.get(c.get('userId'))?.delete(c.req.param('id'));
  return done(c, 'content.unsaved');
});
menu.put('/contents/:id/seen', (c) => {
  const content = readable(c, c.req.param('id'));
  const key = `${c.get('userId')} ${content.id}`;
  if (!c.env.state.seen.has(key)) content.seen++;
  c.env.state.seen.add(key);
  return done(c);
});
menu.put('/contents/:id/mark-as-read', (c) => {
  c.env.state.read.add(`${c.get('userId')} ${readable(c, c.req.param('id')).id}`);
  return done(c, 'content.marked_as_read');
});

interface Setting {
  canReact: boolean;
  canComment: boolean;
  isImportant: boolean;
  importantExpiredAt: string | null;
}
export function applySetting(c: Call, content: Content, sent: Partial<Setting>) {
  const { canReact, canComment, isImportant, importantExpiredAt } = sent;
  content.canReact = canReact ?? content.canReact;
  content.canComment = canComment ?? content.canComment;
  if (isImportant === false) content.importantUntil = undefined;
  if (isImportant) {
    const until = importantExpiredAt ? Date.parse(importantExpiredAt) : Infinity; // without an end
    if (!(until > c.env.state.now())) refuse(400, 'api.validation_error');
    content.importantUntil = until;
  }
}
menu.put('/contents/:id/setting', async (c) => {
  const content = readable(c, c.req.param('id'));
  const groupsDenied = groupsOf(c, content)
    .filter((group) => !may(c, group, 'edit_own_content_setting'))
    .map(({ id }) => id);
  if (!isMine(c, content) && !leads(c, content, 'role_GROUP_ADMIN')) refuse(403, 'api.forbidden');
  if (groupsDenied.length) {
    refuse(400, 'content.no_edit_setting_permission_at_group', { errors: { groupsDenied } });
  }
  applySetting(c, content, await body<Setting>(c));
  touch(c, content);
  return done(c, 'content.setting_saved');
});

menu.get('/contents/:id/audiences', (c) => {
  const content = readable(c, c.req.param('id'));
  const asked = groupsOf(c, content).filter(
    (group) => !flag(c, 'canSendMessage') || may(c, group, 'send_message'),
  );
  const groups = asked.map((group) => ({
    ...audienceGroup(c, group.id, content.hiddenIn),
    canPin: may(c, group, 'pin_content'),
    canHide: may(c, group, 'role_GROUP_ADMIN') && !isMine(c, content),
    isPinned: c.env.state.pinned.get(group.id)?.includes(content.id) ?? false,
    isJoined: group.members.has(c.get('userId')),
    canSendMessage: may(c, group, 'send_message'),
  }));
  return answer(c, { groups });
});
menu.post('/contents/:id/hide', async (c) => {
  const content = readable(c, c.req.param('id'));
  const { groupIds = [], reasonType } = await body<{ groupIds: string[]; reasonType: string }>(c);
  const groups = groupsOf(c, content).filter(({ id }) => groupIds.includes(id));
  if (!reasonType || !groups.length) refuse(400, 'api.validation_error');
  if (groups.some((group) => !may(c, group, 'role_GROUP_ADMIN'))) refuse(403, 'api.forbidden');
  content.hiddenIn = [...new Set([...content.hiddenIn, ...groupIds])];
  touch(c, content);
  tellOfHiding(c.env, content, groupIds);
  return done(c, 'content.hidden');
});
menu.post('/contents/:id/chats', async (c) => {
  const content = readable(c, c.req.param('id'));
  const { groupIds = [] } = await body<{ groupIds: string[] }>(c);
  const groups = groupIds.map((id) => c.env.state.groups.get(id) ?? refuse(404, 'group.get.not_found'));
  const groupNotAllowSend = groups
    .filter(
      (group) => group.isChatClosed || !content.groupIds.includes(group.id) || !may(c, group, 'send_message'),
    )
    .map(({ id, name }) => ({ id, name }));
  if (groupNotAllowSend.length) {
    refuse(400, 'content.group_not_allow_send_to_chat', { errors: { groupNotAllowSend } });
  }
  return done(c, 'content.sent_to_chat');
});
menu.post('/contents/:id/reports', async (c) => {
  const content = readable(c, c.req.param('id'));
  const { reasonType } = await body<{ reasonType: string }>(c);
  const answered = report(c, content.id, reasonType);
  if (isReportedAway(c, content)) touch(c, content); // the time of hiding
  tellOfReport(c.env, content, undefined, c.get('userId'));
  return answered;
});

/** Members who have looked at it; the count says how many of them there are. */
menu.get('/contents/:id/seen-users', (c) => {
  const content = readable(c, c.req.param('id'));
  const r = random(seedOf(content.id));
  const readers = groupsOf(c, content).flatMap(({ members }) => [...members]);
  const seen = r.some([...new Set(readers)], content.seen);
  const { shown, meta } = partOf(c, seen, (id) => id, 20);
  return answer(c, { list: shown.map((id) => actorOf(c, id)), meta });
});

/** What its page shows on top: nothing that has gone since. */
const pinnedIn = (c: Call, { id: groupId }: Group) =>
  (c.env.state.pinned.get(groupId) ?? [])
    .map((id) => c.env.state.contents.get(id)!)
    .filter((content) => isListed(c, content) && !content.hiddenIn.includes(groupId));
menu.get('/contents/pinned-content/groups/:id', (c) => {
  const group = groupById(c, c.req.param('id'));
  if (!canRead(c.env.state, group, c.get('userId'))) refuse(403, 'api.forbidden');
  return answer(
    c,
    pinnedIn(c, group).map((content) => contentRecord(c, content)),
  );
});
menu.post('/contents/pinned-content/groups/:id/order', async (c) => {
  const group = c.env.state.groups.get(c.req.param('id')) ?? refuse(404, 'group.get.not_found');
  if (!may(c, group, 'pin_content')) refuse(403, 'content.no_pin_permission');
  const order = (await body<string[]>(c)) as string[];
  const held = new Set(pinnedIn(c, group).map(({ id }) => id));
  if (!Array.isArray(order) || order.length !== held.size || order.some((id) => !held.has(id))) {
    refuse(400, 'api.validation_error');
  }
  c.env.state.pinned.set(group.id, order);
  return done(c, 'content.pins_saved');
});
menu.put('/contents/pinned-content/:id', async (c) => {
  const content = readable(c, c.req.param('id'));
  const { pinGroupIds = [], unpinGroupIds = [] } =
    await body<Record<'pinGroupIds' | 'unpinGroupIds', string[]>>(c);
  const asked = [...pinGroupIds, ...unpinGroupIds];
  const strange = asked.filter((id) => !content.groupIds.includes(id));
  if (strange.length) refuse(400, 'content.audience_no_belong', { errors: { groupsDenied: strange } });
  const denied = asked.filter((id) => !may(c, c.env.state.groups.get(id)!, 'pin_content'));
  if (denied.length) refuse(400, 'content.no_pin_permission', { errors: { groupsDenied: denied } });
  const { pinned } = c.env.state;
  for (const id of asked) {
    const held = new Set(pinned.get(id));
    if (pinGroupIds.includes(id)) held.add(content.id);
    else held.delete(content.id);
    pinned.set(id, [...held]);
  }
  return done(c, 'content.pins_saved');
});

menu.put('/contents/:id/donation', async (c) => {
  const content = own(c, c.req.param('id'));
  const { enable } = await body<{ enable: boolean }>(c);
  content.isDonationEnabled = enable === true;
  touch(c, content);
  return done(c, enable ? 'donation.on' : 'donation.off');
});
/** Who gave what, the newest first, as the chain has it. */
menu.get('/contents/:id/donation/history', async (c) => {
  const { id } = own(c, c.req.param('id'));
  const gifts = await (await c.env.chain.open()).giftsFor(id);
  const { shown, meta } = partOf(c, gifts, (gift) => gift.id, 20);
  const list = shown.map(({ id: key, giver, amount, message, createdAt }) => ({
    id: key,
    contributor: actorOf(c, giver.id),
    amount,
    message,
    createdAt: iso(createdAt),
  }));
  const totalAmount = String(gifts.reduce((sum, { amount }) => sum + Number(amount), 0));
  const total = new Set(gifts.map(({ giver }) => giver.id)).size; // contributors, as the content counts them
  return answer(c, { list, meta: { ...meta, total, metadata: { totalAmount } } });
});
/** Where gifts for a content go. */
menu.get('/contents/:id/donation/creator', async (c) => {
  const { actorId } = readable(c, c.req.param('id'));
  const wallet = await walletOf(c.env.state, c.env.state.members.get(actorId)!);
  return answer(c, { smartAccountAddress: wallet?.smartAccountAddress });
});

interface Publication {
  title: string;
  description: string;
  slug: string;
  metadata: { images?: { url: string }[] };
}
for (const method of ['POST', 'PUT'] as const) {
  menu.on(method, '/seo-contents/:id', async (c) => {
    const content = own(c, c.req.param('id') ?? '');
    const { title = '', description = '', metadata } = await body<Publication>(c);
    if (!title.trim()) refuse(400, 'api.validation_error');
    const slug = content.seo?.slug ?? `${slugOf(title)}-${content.id.slice(0, 8)}`;
    content.seo = { slug, title, description, image: metadata?.images?.[0]?.url };
    touch(c, content);
    return answer(c, { slug });
  });
}
menu.get('/seo-contents/:id', (c) => {
  const { seo } = own(c, c.req.param('id'));
  if (!seo) return refuse(404, 'seo.not_found');
  const { slug, title, description, image } = seo;
  return answer(c, { slug, title, description, metadata: { images: image ? [{ url: image }] : [] } });
});
menu.patch('/seo-contents/:id/unpublish', (c) => {
  const content = own(c, c.req.param('id'));
  content.seo = undefined;
  touch(c, content);
  return done(c, 'seo.unpublished');
});
