// Writing, publishing, scheduling and deleting posts, articles and series.
import { randomUUID } from 'node:crypto';

import { answer, body, type Call, done, messageFor, query, refuse, routes } from '../../http.ts';
import { matches, plain } from '../../words.ts';
import { categories, type Content, stillsOf } from '../../world/contents.ts';
import { newContent } from '../../world/drafts.ts';
import { may } from '../group/access.ts';
import { tellOfContent } from '../news.ts';
import { edited, groupsOf, isListed, isOut, own, readable, touch } from './access.ts';
import { recordOf } from './articles.ts';
import { page } from './feeds.ts';
import { applySetting } from './menu.ts';
import { uploadedFiles, uploadedPictures, uploadedVideo } from './uploaded.ts';

export const publishing = routes();

interface Sent {
  audience: { groupIds?: string[] };
  content: string;
  mentions: Record<string, { id?: string }>;
  title: string;
  summary: string | null;
  media: Record<'images' | 'files' | 'videos', { id?: string }[] | undefined>;
  coverMedia: { id?: string };
  linkPreview: Content['link'] | null;
  tags: (string | { id: string })[];
  series: (string | { id: string })[];
  categories: (string | { id: string })[];
  setting: Parameters<typeof applySetting>[2];
  wordCount: number;
  scheduledAt: string;
}
const idsOf = (list: (string | { id: string })[]) =>
  list.map((entry) => (typeof entry === 'string' ? entry : entry.id));

function create(c: Call, type: Content['type'], groupId?: string): Content {
  const content = newContent({
    id: randomUUID(),
    type,
    scope: groupId ? 'GROUP_ADMIN' : 'MEMBER',
    actorId: c.get('userId'),
    groupIds: groupId ? [groupId] : [],
    createdAt: c.env.state.now(),
  });
  c.env.state.contents.set(content.id, content);
  return content;
}

function checkAudience(c: Call, groupIds: string[], right: string) {
  const groupsDenied = groupIds.filter((id) => {
    const group = c.env.state.groups.get(id);
    return !group || !may(c, group, right);
  });
  if (groupsDenied.length) {
    refuse(400, 'content.no_crud_permission_at_group', { errors: { groupsDenied } });
  }
}

/** Puts what was sent into a content; what was not sent stays. */
function write(c: Call, content: Content, sent: Partial<Sent>) {
  const { audience, content: text, title, summary, media, coverMedia, linkPreview, wordCount } = sent;
  if (audience?.groupIds) {
    checkAudience(c, audience.groupIds, content.type === 'SERIES' ? 'crud_series' : 'crud_post_article');
    content.groupIds = audience.groupIds;
  }
  if (typeof text === 'string') {
    if (content.type === 'ARTICLE') content.body = text;
    else content.text = text;
  }
  if (sent.mentions) {
    const known = Object.entries(sent.mentions).filter(([, { id = '' }]) => c.env.state.members.has(id));
    content.mentions = Object.fromEntries(known.map(([username, { id }]) => [username, id!]));
  }
  if (title !== undefined) content.title = title;
  if (summary !== undefined) content.summary = summary ?? undefined;
  if (wordCount !== undefined) content.wordCount = wordCount;
  if (media) {
    content.images = uploadedPictures(c, media.images, content.images);
    content.files = uploadedFiles(c, media.files, content.files);
    content.video = uploadedVideo(c, media.videos, content.video);
  }
  if (coverMedia) {
    const sentCover = coverMedia.id ? [{ id: coverMedia.id }] : [];
    [content.cover] = uploadedPictures(c, sentCover, content.cover ? [content.cover] : []);
  }
  if (linkPreview !== undefined) content.link = linkPreview ?? undefined;
  if (sent.categories) {
    const ids = idsOf(sent.categories);
    content.categories = categories.filter(({ id }) => ids.includes(id));
  }
  if (sent.tags) {
    const known = new Map(
      [...c.env.state.contents.values()].flatMap(({ tags }) => tags.map((tag) => [tag.id, tag])),
    );
    for (const tag of c.env.state.tags) known.set(tag.id, tag);
    content.tags = idsOf(sent.tags).flatMap((id) => {
      const tag = known.get(id);
      return tag ? [{ id, name: tag.name }] : [];
    });
  }
  if (sent.series) {
    const ids = idsOf(sent.series);
    for (const series of c.env.state.contents.values()) {
      if (series.type !== 'SERIES') continue;
      const [isIn, belongs] = [series.itemIds.includes(content.id), ids.includes(series.id)];
      if (isIn === belongs) continue;
      series.itemIds = belongs
        ? [...series.itemIds, content.id]
        : series.itemIds.filter((id) => id !== content.id);
      touch(c, series);
    }
  }
  if (sent.setting) applySetting(c, content, sent.setting);
  touch(c, content);
}

const videoSeconds = 3;
/** A video is worked through first; its post appears when that is done. */
export function publish(c: Call, content: Content) {
  const { state, live } = c.env;
  if (!content.groupIds.length) refuse(400, 'api.validation_error');
  const hasSomething =
    content.text.trim() || content.title || content.images.length || content.files.length || content.video;
  if (!hasSomething) refuse(400, 'api.validation_error');
  const { video } = content;
  content.scheduledAt = undefined;
  content.errorLog = undefined;
  const isNew = !isOut(content);
  if (isNew) content.createdAt = state.now();
  if (!video || video.thumbnails.length) {
    content.status = 'PUBLISHED';
    if (isNew) tellOfContent(c.env, content);
    return;
  }
  content.status = 'PROCESSING';
  const finish = () => {
    video.thumbnails = stillsOf(video.id, video.width, video.height);
    content.status = 'PUBLISHED';
    touch(c, content);
    tellOfContent(c.env, content);
    const extra = { postId: content.id, status: 'successful' };
    live.internalEvent('post_video.has.been.published', extra, content.actorId);
  };
  setTimeout(finish, videoSeconds * 1000).unref();
}

const kinds = [
  ['posts', 'POST'],
  ['articles', 'ARTICLE'],
  ['series', 'SERIES'],
] as const;
for (const [path, type] of kinds) {
  const of = (c: Call, find = edited) => {
    const content = find(c, c.req.param('id') ?? '');
    return content.type === type ? content : refuse(404, 'content.not_found');
  };

  const created = (c: Call, content: Content) =>
    answer(c, recordOf(c, content), isOut(content) ? messageFor(c, 'series.published') : undefined);

  publishing.post(`/${path}`, async (c) => {
    const content = create(c, type);
    try {
      write(c, content, await body<Sent>(c));
      if (type === 'SERIES') publish(c, content); // has no drafts
    } catch (error) {
      c.env.state.contents.delete(content.id);
      throw error;
    }
    return created(c, content);
  });
  publishing.post(`/manage/groups/:groupId/${path}`, async (c) => {
    const group = c.env.state.groups.get(c.req.param('groupId') ?? '') ?? refuse(404, 'group.get.not_found');
    if (!may(c, group, 'role_GROUP_ADMIN')) refuse(403, 'api.forbidden');
    const content = create(c, type, group.id);
    write(c, content, { ...(await body<Sent>(c)), audience: { groupIds: [group.id] } });
    if (type === 'SERIES') publish(c, content);
    return created(c, content);
  });

  publishing.get(`/${path}/:id`, (c) => {
    const content = of(c, readable);
    return answer(c, recordOf(c, content));
  });
  publishing.patch(`/${path}/:id`, async (c) => {
    const content = of(c);
    write(c, content, await body<Sent>(c));
    return type === 'ARTICLE' ? answer(c, recordOf(c, content)) : done(c);
  });
  publishing.put(`/${path}/:id`, async (c) => {
    const content = of(c);
    write(c, content, await body<Sent>(c));
    return answer(c, recordOf(c, content), messageFor(c, 'content.edited'));
  });
  publishing.put(`/${path}/:id/publish`, async (c) => {
    const content = of(c);
    write(c, content, await body<Sent>(c));
    publish(c, content);
    return answer(
      c,
      recordOf(c, content),
      messageFor(c, type === 'ARTICLE' ? 'article.published' : 'content.published'),
    );
  });
  publishing.put(`/${path}/:id/schedule`, async (c) => schedule(c, of(c)));

  publishing.delete(`/${path}/:id`, (c) => {
    const content = of(c);
    const groupsDenied = groupsOf(c, content)
      .filter((group) => group.keepsPosts && !may(c, group, 'role_GROUP_ADMIN'))
      .map(({ id, name }) => ({ id, name }));
    if (groupsDenied.length && isOut(content)) {
      refuse(400, 'content.no_crud_permission_at_group', { errors: { groupsDenied } });
    }
    content.deleted = true;
    return done(c, 'content.deleted');
  });
}

/** Publishes what has waited, unless its author may no longer write in one of its groups. */
export function comeDue(
  c: Call,
  content: Content,
  lost = groupsOf(c, content).filter((group) => !may(c, group, 'crud_post_article')),
) {
  if (lost.length) {
    const groupsName = lost.map(({ name }) => name).join(', ');
    content.status = 'SCHEDULE_FAILED';
    content.errorLog = { code: 'content.no_crud_permission_at_group', message: '', errors: { groupsName } };
  } else publish(c, content);
  touch(c, content);
}

async function schedule(c: Call, content: Content) {
  const sent = await body<Sent>(c);
  const { scheduledAt = '' } = sent;
  const wait = Date.parse(scheduledAt) - c.env.state.now();
  if (!(wait > 0)) refuse(400, 'content.invalid_scheduled_time');
  write(c, content, sent);
  Object.assign(content, { scheduledAt, status: 'WAITING_SCHEDULE', errorLog: undefined });
  const isDue = () =>
    content.status === 'WAITING_SCHEDULE' && content.scheduledAt === scheduledAt && !content.deleted;
  if (wait < 2 ** 31) setTimeout(() => isDue() && comeDue(c, content), wait).unref();
  return answer(c, recordOf(c, content));
}
publishing.put('/contents/:id/reschedule', (c) => schedule(c, own(c, c.req.param('id'))));

/** Series and tags belong to communities; those of others can't be chosen for these groups. */
publishing.post('/contents/validate-series-tags', async (c) => {
  const {
    groups = [],
    series = [],
    tags = [],
  } = await body<Record<'groups' | 'series' | 'tags', string[]>>(c);
  const { state } = c.env;
  const places = new Set(groups.map((id) => state.groups.get(id)?.communityId));
  const isNear = (id: string) => places.has(state.groups.get(id)?.communityId);
  const seriesIds = series.filter((id) => !state.contents.get(id)?.groupIds.some(isNear));
  const near = new Set<string>(
    state.tags.filter(({ communityId }) => places.has(communityId)).map(({ id }) => id),
  );
  for (const content of state.contents.values()) {
    if (content.groupIds.some(isNear)) for (const { id } of content.tags) near.add(id);
  }
  const tagIds = tags.filter((id) => !near.has(id));
  if (seriesIds.length || tagIds.length) refuse(400, 'tag_series_invalid', { errors: { seriesIds, tagIds } });
  return done(c);
});

publishing.put('/series/:id/items/order', async (c) => {
  const series = editedSeries(c);
  const { itemIds = [] } = await body<{ itemIds: string[] }>(c);
  // What was deleted is shown to nobody.
  const held = series.itemIds.filter((id) => !c.env.state.contents.get(id)?.deleted);
  if (held.toSorted().join() !== itemIds.toSorted().join()) refuse(400, 'api.validation_error');
  series.itemIds = itemIds;
  touch(c, series);
  return done(c);
});
publishing.on(['PUT', 'DELETE'], '/series/:id/items', async (c) => {
  const series = editedSeries(c);
  const { itemId = '' } = await body<{ itemId: string }>(c);
  const others = series.itemIds.filter((id) => id !== itemId);
  series.itemIds = c.req.method === 'PUT' ? [...others, readable(c, itemId).id] : others;
  touch(c, series);
  return done(c, 'series.saved');
});
function editedSeries(c: Call) {
  const series = edited(c, c.req.param('id') ?? '');
  return series.type === 'SERIES' ? series : refuse(404, 'content.not_found');
}
publishing.get('/series/:id/contents', (c) => {
  const series = editedSeries(c);
  const near = new Set(groupsOf(c, series).map(({ communityId }) => communityId));
  const key = plain((query(c, 'keyword') ?? '').trim());
  const list = [...c.env.state.contents.values()].filter(
    (one) =>
      one.type !== 'SERIES' &&
      isListed(c, one) &&
      !series.itemIds.includes(one.id) &&
      groupsOf(c, one).some(({ communityId }) => near.has(communityId)) &&
      matches(key, one.title ?? '', one.text),
  );
  return page(c, list);
});
