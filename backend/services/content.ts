import {
  answer,
  body,
  type Call,
  done,
  flag,
  me,
  number,
  query,
  queryList,
  refuse,
  routes,
  signedIn,
} from '../http.ts';
import type { Comment, Content, Picture, Reaction } from '../world/contents.ts';
import { commentsOf } from '../world/contents.ts';

const pageSize = 25;

const picture = (c: Call, { url, ...rest }: Picture) => ({ ...rest, url: c.env.state.url + url });

function actorOf(c: Call, id: string) {
  const { username, fullname, avatar, isVerified, isDeactivated } = c.env.state.members.get(id)!;
  return {
    id,
    username,
    fullname,
    avatar: avatar && c.env.state.url + avatar,
    isVerified,
    isDeactivated,
    showingBadges: [],
  };
}

/** Who a text speaks to, by username. */
function mentionsOf(c: Call, text: string) {
  const names = new Set([...text.matchAll(/@([a-z0-9.]*[a-z0-9])/g)].map(([, name]) => name!));
  if (!names.size) return {};
  const mentioned = [...c.env.state.members.values()].filter(({ username }) => names.has(username));
  return Object.fromEntries(mentioned.map(({ id, username }) => [username, actorOf(c, id)]));
}

function groupOf(c: Call, id: string) {
  const { communityId, name, icon, privacy, isCommunity } = c.env.state.groups.get(id)!;
  const root = [...c.env.state.groups.values()].find(
    (group) => group.isCommunity && group.communityId === communityId,
  )!;
  return {
    id,
    name,
    icon: c.env.state.url + icon,
    privacy,
    communityId,
    isCommunity,
    rootGroupId: root.id,
    community: isCommunity ? undefined : { name: root.name },
  };
}

const hasJoined = (c: Call, { groupIds }: Content) =>
  groupIds.some((id) => c.env.state.groups.get(id)!.members.has(c.get('userId')));
const isOpen = (c: Call, { groupIds }: Content) =>
  groupIds.some((id) => ['OPEN', 'CLOSED'].includes(c.env.state.groups.get(id)!.privacy));

const reactionsOf = (c: Call, targetId: string) => c.env.state.reactions.get(targetId) ?? [];
const reactionRecord = (c: Call, { actorId, createdAt, ...rest }: Reaction) => ({
  ...rest,
  actor: actorOf(c, actorId),
  createdAt: new Date(createdAt).toISOString(),
});

function countsOf(c: Call, targetId: string, base: Record<string, number>) {
  const counts = { ...base };
  for (const { reactionName } of reactionsOf(c, targetId))
    counts[reactionName] = (counts[reactionName] ?? 0) + 1;
  return {
    reactionsCount: Object.entries(counts).map(([name, count]) => ({ [name]: count })),
    ownerReactions: reactionsOf(c, targetId)
      .filter(({ actorId }) => actorId === c.get('userId'))
      .map((reaction) => reactionRecord(c, reaction)),
  };
}

function allComments(c: Call, content: Content): Comment[] {
  const { comments, groups, members, startedFrom } = c.env.state;
  const known =
    comments.get(content.id) ?? commentsOf(content, groups.get(content.groupIds[0]!)!, members, startedFrom);
  comments.set(content.id, known);
  return known;
}

const commentRecord = (
  c: Call,
  { contentId, actorId, text, image, createdAt, updatedAt, counts, ...rest }: Comment,
) => ({
  ...rest,
  postId: contentId,
  actor: actorOf(c, actorId),
  content: text,
  mentions: mentionsOf(c, text),
  media: { images: image ? [picture(c, image)] : [], videos: [], files: [] },
  createdAt: new Date(createdAt).toISOString(),
  updatedAt: new Date(updatedAt).toISOString(),
  ...countsOf(c, rest.id, counts),
});

const video = (c: Call, name: string, id: string) => {
  const [width, height] = name === 'street' ? [360, 640] : [640, 360];
  const still = (wide: number) => ({
    url: `${c.env.state.url}/pictures/${wide}x${Math.round((wide * height) / width)}/video-${name}.jpg`,
    width: wide,
    height: Math.round((wide * height) / width),
  });
  return {
    id,
    name: `${name}.mp4`,
    url: `${c.env.state.url}/pictures/videos/${name}.mp4`,
    width,
    height,
    size: 90_000,
    thumbnails: [still(320), still(640), still(1280)],
  };
};

/** A content as a card shows it to the member who asks. */
export function contentRecord(c: Call, content: Content) {
  const { state } = c.env;
  const {
    id,
    actorId,
    groupIds,
    text,
    images,
    files,
    link,
    cover,
    quiz,
    itemIds,
    importantUntil,
    canReact,
    canComment,
  } = content;
  const latest = canComment ? allComments(c, content).findLast(({ parentId }) => !parentId) : undefined;
  const wasRead = state.read.has(`${c.get('userId')} ${id}`);
  return {
    id,
    type: content.type,
    status: content.status,
    scope: content.scope,
    actor: actorOf(c, actorId),
    audience: { groups: groupIds.map((groupId) => groupOf(c, groupId)), users: [] },
    createdAt: new Date(content.createdAt).toISOString(),
    publishedAt: new Date(content.createdAt).toISOString(),
    updatedAt: new Date(content.updatedAt).toISOString(),
    content: content.type === 'POST' ? text : undefined,
    mentions: mentionsOf(c, text),
    title: content.title,
    summary: content.summary,
    wordCount: content.wordCount,
    coverMedia: cover && picture(c, cover),
    media: {
      images: images.map((image) => picture(c, image)),
      videos: content.video ? [video(c, content.video, `${id.slice(0, -4)}0000`)] : [],
      files: files.map((file) => ({ ...file, url: state.url + file.url })),
    },
    linkPreview: link && { ...link, image: link.image && state.url + link.image },
    tags: content.tags,
    quiz: quiz && { ...quiz, status: 'PUBLISHED', genStatus: 'PROCESSED' },
    items: itemIds.flatMap((itemId) => {
      const item = state.contents.get(itemId);
      return item && !item.deleted
        ? [{ id: itemId, type: item.type, title: item.title, content: item.text }]
        : [];
    }),
    setting: {
      canReact,
      canComment,
      isImportant: Boolean(importantUntil),
      importantExpiredAt: importantUntil ? new Date(importantUntil).toISOString() : null,
    },
    markedReadPost: wasRead || !importantUntil,
    totalUsersSeen: content.seen,
    commentsCount: state.comments.get(id)?.length ?? content.comments,
    ...countsOf(c, id, content.counts),
    latestComment: latest && commentRecord(c, latest),
    isHidden: false,
  };
}

function page(c: Call, all: Content[]) {
  const types = queryList(c, 'types');
  const important = flag(c, 'isImportant');
  const wanted = all.filter(
    ({ type, importantUntil, deleted }) =>
      !deleted && (!types.length || types.includes(type)) && (!important || importantUntil),
  );
  const after = query(c, 'after');
  const start = after ? wanted.findIndex(({ id }) => id === after) + 1 : 0;
  const shown = wanted.slice(start, start + number(c, 'limit', pageSize));
  return answer(c, {
    list: shown.map((content) => contentRecord(c, content)),
    meta: { hasNextPage: start + shown.length < wanted.length, endCursor: shown.at(-1)?.id ?? null },
  });
}

/** Refuses who may not read it, and tells which groups to join. */
function readable(c: Call, id: string) {
  const content = c.env.state.contents.get(id);
  if (!content || content.deleted) return refuse(404, 'content.not_found');
  if (hasJoined(c, content) || isOpen(c, content) || content.actorId === c.get('userId')) return content;
  const requireGroups = content.groupIds
    .map((groupId) => groupOf(c, groupId))
    .filter(({ privacy }) => privacy !== 'SECRET');
  return requireGroups.length
    ? refuse(403, 'content.group_join_required', { errors: { requireGroups } })
    : refuse(403, 'api.forbidden');
}

function own(c: Call, id: string) {
  const content = readable(c, id);
  const isAdmin = content.groupIds.some((groupId) =>
    c.env.state.groups.get(groupId)!.admins.has(c.get('userId')),
  );
  return content.actorId === c.get('userId') || isAdmin ? content : refuse(403, 'api.forbidden');
}

export const content = routes();
content.use(signedIn);

const contents = (c: Call) => [...c.env.state.contents.values()];
content.get('/newsfeed/following', (c) =>
  page(
    c,
    contents(c).filter((one) => hasJoined(c, one)),
  ),
);
content.get('/newsfeed/recommendation', (c) =>
  // Every third of the open contents, those that people talk about.
  page(
    c,
    contents(c).filter((one) => isOpen(c, one) && one.seen % 3 === 0),
  ),
);
content.get('/contents/saved', (c) => {
  const saved = c.env.state.saved.get(c.get('userId')) ?? new Set();
  return page(
    c,
    [...saved].toReversed().flatMap((id) => c.env.state.contents.get(id) ?? []),
  );
});
content.get('/contents/draft', (c) => answer(c, { list: [], meta: { hasNextPage: false, endCursor: null } }));

content.get('/contents/:id/menu-settings', (c) => {
  const record = readable(c, c.req.param('id'));
  const isOwn = record.actorId === c.get('userId');
  const isAdmin = record.groupIds.some((id) => c.env.state.groups.get(id)!.admins.has(c.get('userId')));
  return answer(c, {
    canEdit: isOwn,
    canEditSetting: isOwn || isAdmin,
    isSave: c.env.state.saved.get(c.get('userId'))?.has(record.id) ?? false,
    canCopyLink: true,
    canViewReactions: true,
    canViewSeries: false,
    canPinContent: isAdmin,
    canCreateQuiz: false,
    canDeleteQuiz: false,
    canEditQuiz: false,
    canDelete: isOwn || isAdmin,
    canReportContent: !isOwn,
    canReportMember: !isOwn,
    canHideContent: isAdmin,
    isEnableNotifications: true,
    canSendMessage: true,
    canEditDonation: false,
    isEnableDonation: false,
    canCreateSeoContent: false,
    canEditSeoContent: false,
  });
});

content.post('/contents/:id/save', (c) => {
  const { id } = readable(c, c.req.param('id'));
  const { saved } = c.env.state;
  saved.set(c.get('userId'), new Set(saved.get(c.get('userId'))).add(id));
  return done(c, 'content.saved');
});
content.delete('/contents/:id/unsave', (c) => {
  c.env.state.saved.get(c.get('userId'))?.delete(c.req.param('id'));
  return done(c, 'content.unsaved');
});
content.put('/contents/:id/seen', (c) => {
  readable(c, c.req.param('id')).seen++;
  return done(c);
});
content.put('/contents/:id/mark-as-read', (c) => {
  c.env.state.read.add(`${c.get('userId')} ${readable(c, c.req.param('id')).id}`);
  return done(c, 'content.marked_as_read');
});

for (const path of ['/posts/:id', '/articles/:id', '/series/:id']) {
  content.get(path, (c) => answer(c, contentRecord(c, readable(c, c.req.param('id') ?? ''))));
  content.delete(path, (c) => {
    const record = own(c, c.req.param('id') ?? '');
    const groupsDenied = record.groupIds.filter((id) => c.env.state.groups.get(id)!.keepsPosts);
    if (groupsDenied.length) refuse(400, 'content.delete_denied', { errors: { groupsDenied } });
    record.deleted = true;
    return done(c, 'content.deleted');
  });
}
content.put('/posts/:id/publish', async (c) => {
  const record = own(c, c.req.param('id'));
  const { audience } = await body<{ audience: { groupIds?: string[] } }>(c);
  const groupIds = (audience?.groupIds ?? []).filter((id) => record.groupIds.includes(id));
  if (!groupIds.length) refuse(400, 'api.validation_error');
  Object.assign(record, { groupIds, updatedAt: c.env.state.now() });
  return answer(c, contentRecord(c, record));
});

function commentOf(c: Call, id: string) {
  for (const list of c.env.state.comments.values()) {
    const found = list.find((comment) => comment.id === id);
    if (found) return found;
  }
  return refuse(404, 'comment.not_found');
}

/** The content that a reaction is given to, or whose comment it is. */
function targetOf(c: Call, target: string, targetId: string) {
  return readable(c, target.startsWith('COMMENT') ? commentOf(c, targetId).contentId : targetId);
}

interface ReactionBody {
  reactionName: string;
  target: string;
  targetId: string;
}
content.post('/reactions', async (c) => {
  const { reactionName = '', target = '', targetId = '' } = await body<ReactionBody>(c);
  if (!/^[\w+-]{1,64}$/.test(reactionName)) refuse(400, 'api.validation_error');
  const record = targetOf(c, target, targetId);
  if (!record.canReact || !(hasJoined(c, record) || isOpen(c, record))) refuse(403, 'api.forbidden');
  const held = reactionsOf(c, targetId);
  const isHeld = held.some((one) => one.actorId === c.get('userId') && one.reactionName === reactionName);
  if (isHeld) refuse(400, 'reaction.existed');
  return answer(c, react(c.env, { reactionName, targetId, actorId: c.get('userId') }, c));
});
content.delete('/reactions', async (c) => {
  const { reactionName = '', targetId = '' } = await body<ReactionBody>(c);
  const held = reactionsOf(c, targetId);
  const removed = held.find((one) => one.actorId === c.get('userId') && one.reactionName === reactionName);
  if (!removed) return refuse(404, 'reaction.not_found');
  c.env.state.reactions.set(
    targetId,
    held.filter((one) => one !== removed),
  );
  c.env.live.internalEvent('reaction.has.been.removed', { reaction: reactionRecord(c, removed) });
  return done(c);
});

/** Adds a reaction and tells everyone who is connected. */
export function react(
  { state, live }: Pick<Call['env'], 'state' | 'live'>,
  { reactionName, targetId, actorId }: Pick<Reaction, 'reactionName' | 'targetId' | 'actorId'>,
  c?: Call,
) {
  const reaction: Reaction = {
    id: crypto.randomUUID(),
    reactionName,
    targetId,
    actorId,
    createdAt: state.now(),
  };
  state.reactions.set(targetId, [...(state.reactions.get(targetId) ?? []), reaction]);
  const { username, fullname } = state.members.get(actorId)!;
  const record = c
    ? reactionRecord(c, reaction)
    : { id: reaction.id, reactionName, targetId, actor: { id: actorId, username, fullname } };
  live.internalEvent('reaction.has.been.created', { reaction: record });
  return record;
}

content.get('/comments', (c) => {
  const record = readable(c, query(c, 'postId') ?? '');
  const parentId = query(c, 'parentId');
  const all = allComments(c, record);
  const list = all
    .filter((comment) => (parentId ? comment.parentId === parentId : !comment.parentId))
    .toReversed();
  const [after, before] = [query(c, 'after'), query(c, 'before')];
  const limit = number(c, 'limit', pageSize);
  const end = before ? list.findIndex(({ id }) => id === before) : list.length;
  const start = before ? Math.max(end - limit, 0) : after ? list.findIndex(({ id }) => id === after) + 1 : 0;
  const shown = list.slice(start, Math.min(start + limit, end));
  return answer(c, {
    list: shown.map((comment) => withReplies(c, comment, all)),
    meta: metaOf(list, shown, start),
  });
});

const metaOf = (list: Comment[], shown: Comment[], start: number) => ({
  hasNextPage: start + shown.length < list.length,
  endCursor: shown.at(-1)?.id ?? null,
  hasPreviousPage: start > 0,
  startCursor: shown[0]?.id ?? null,
  total: list.length,
});
function withReplies(c: Call, comment: Comment, all: Comment[]) {
  const replies = all.filter(({ parentId }) => parentId === comment.id).toReversed();
  const shown = replies.slice(0, 1);
  return {
    ...commentRecord(c, comment),
    totalReply: replies.length,
    child: { list: shown.map((reply) => commentRecord(c, reply)), meta: metaOf(replies, shown, 0) },
  };
}

content.get('/comments/:id', (c) => {
  const comment = commentOf(c, c.req.param('id'));
  const record = readable(c, comment.contentId);
  const all = allComments(c, record);
  const top = comment.parentId ? all.find(({ id }) => id === comment.parentId)! : comment;
  return answer(c, { list: [withReplies(c, top, all)], meta: metaOf([top], [top], 0) });
});

async function addComment(c: Call, parent?: Comment) {
  const { content: text = '', postId = '' } = await body<{ content: string; postId: string }>(c);
  const record = readable(c, parent?.contentId ?? postId);
  if (!record.canComment || !(hasJoined(c, record) || isOpen(c, record))) refuse(403, 'api.forbidden');
  if (!text.trim() || text.length > 5000) refuse(400, 'api.validation_error');
  const createdAt = c.env.state.now();
  const parentId = parent && (parent.parentId ?? parent.id);
  const comment: Comment = {
    id: crypto.randomUUID(),
    contentId: record.id,
    parentId,
    actorId: me(c).id,
    text,
    createdAt,
    updatedAt: createdAt,
    counts: {},
  };
  allComments(c, record).push(comment);
  return answer(c, commentRecord(c, comment));
}
content.post('/comments', (c) => addComment(c));
content.post('/comments/:id/reply', (c) => addComment(c, commentOf(c, c.req.param('id'))));

content.get('/authorization/giphy-key', (c) => answer(c, 'local'));
