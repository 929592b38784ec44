// Lists of contents.
import {
  answer,
  body,
  type Call,
  done,
  flag,
  number,
  partOf,
  query,
  queryList,
  refuse,
  routes,
} from '../../http.ts';
import { matches, plain } from '../../words.ts';
import { categories, type Content } from '../../world/contents.ts';
import { canRead, groupById, innerGroups, ledGroup } from '../group/access.ts';
import { isReportedAway, reportedPage } from '../reports.ts';
import { isJoined, isListed, isMine, readable } from './access.ts';
import { recordOf } from './articles.ts';
import { isHiddenEverywhere } from './records.ts';

export const feeds = routes();

const all = (c: Call) => [...c.env.state.contents.values()];
const newestFirst = (list: Content[]) => list.toSorted((one, other) => other.createdAt - one.createdAt);

/** A page of contents that goes on behind one of them. */
export function page(c: Call, list: Content[], show = (content: Content) => recordOf(c, content) as object) {
  const types = [...queryList(c, 'types'), ...queryList(c, 'type'), ...queryList(c, 'contentTypes')];
  const saved = flag(c, 'isSaved') && (c.env.state.saved.get(c.get('userId')) ?? new Set<string>());
  const now = c.env.state.now();
  const isImportant = flag(c, 'isImportant');
  const wanted = list.filter(
    ({ id, type, importantUntil = 0 }) =>
      (!types.length || types.includes(type) || types.includes('ALL')) &&
      (!isImportant || importantUntil > now) &&
      (!saved || saved.has(id)),
  );
  const { shown, meta } = partOf(c, wanted, ({ id }) => id);
  return answer(c, { list: shown.map(show), meta });
}

feeds.get('/newsfeed/following', (c) =>
  page(c, newestFirst(all(c).filter((one) => isJoined(c, one) && isListed(c, one)))),
);
// Of all that is open, what people talk about.
feeds.get('/newsfeed/recommendation', (c) =>
  page(c, newestFirst(all(c).filter((one) => one.seen % 3 === 0 && isListed(c, one)))),
);
feeds.get('/timeline/:groupId', (c) => {
  const { state } = c.env;
  const group = groupById(c, c.req.param('groupId'));
  if (!canRead(state, group, c.get('userId'))) refuse(403, 'api.forbidden');
  // A community's page shows what stands in its groups, too.
  const places = new Set([group, ...innerGroups(state, group)].map(({ id }) => id));
  const isHere = ({ groupIds, hiddenIn }: Content) =>
    groupIds.some((id) => places.has(id) && !hiddenIn.includes(id));
  return page(c, newestFirst(all(c).filter((one) => isHere(one) && isListed(c, one))));
});
feeds.get('/contents/saved', (c) => {
  const saved = [...(c.env.state.saved.get(c.get('userId')) ?? [])].toReversed();
  return page(
    c,
    saved.flatMap((id) => c.env.state.contents.get(id) ?? []).filter((one) => isListed(c, one)),
  );
});

const isEmpty = ({ text, title, body: written, images, video, files }: Content) =>
  !text.trim() && !title && !written && !images.length && !video && !files.length;
const mine = (c: Call, ...statuses: Content['status'][]) =>
  newestFirst(
    all(c).filter((one) => isMine(c, one) && !one.deleted && statuses.includes(one.status) && !isEmpty(one)),
  );

feeds.get('/contents/draft', (c) =>
  page(c, flag(c, 'isProcessing') ? mine(c, 'PROCESSING') : mine(c, 'DRAFT')),
);
feeds.get('/contents/schedule', (c) => {
  const groupId = query(c, 'groupId');
  if (!groupId) return page(c, mine(c, 'WAITING_SCHEDULE', 'SCHEDULE_FAILED'));
  ledGroup(c, groupId, 'role_GROUP_ADMIN');
  const isWaiting = ({ status, deleted, groupIds }: Content) =>
    (status === 'WAITING_SCHEDULE' || status === 'SCHEDULE_FAILED') && !deleted && groupIds.includes(groupId);
  return page(c, newestFirst(all(c).filter(isWaiting)));
});
feeds.get('/contents/published', (c) =>
  page(c, flag(c, 'isMine') ? mine(c, 'PUBLISHED') : newestFirst(all(c).filter((one) => isListed(c, one)))),
);
feeds.get('/contents/reports', (c) => {
  const own = newestFirst(all(c).filter((one) => isMine(c, one) && !one.deleted));
  const type = query(c, 'targetType');
  return reportedPage(
    c,
    type ? own.filter((one) => one.type === type) : own,
    (one) => recordOf(c, one),
    (one) => isHiddenEverywhere(one) || isReportedAway(c, one),
  );
});
for (const [path, type] of [
  ['/posts/params', 'POST'],
  ['/articles/params', 'ARTICLE'],
] as const) {
  feeds.get(path, (c) => {
    const status = (query(c, 'status') ?? 'PUBLISHED') as Content['status'];
    return page(
      c,
      mine(c, status).filter((one) => one.type === type),
    );
  });
}
const counted = (c: Call, count: (status: Content['status']) => number) =>
  answer(
    c,
    Object.fromEntries(
      queryList(c, 'statuses').map((status) => [status, count(status as Content['status'])]),
    ),
  );
feeds.get('/contents/count', (c) => counted(c, (status) => mine(c, status).length));
feeds.get('/quizzes/count', (c) =>
  counted(c, (status) => all(c).filter((one) => isMine(c, one) && one.quiz?.status === status).length),
);
feeds.get('/content/total-draft', (c) => answer(c, { total: mine(c, 'DRAFT').length }));

/** A text with what was searched for between pairs of equals signs. */
function marked(text: string | undefined, key: string) {
  const at = text && key ? plain(text).indexOf(key) : -1;
  if (!text || at < 0) return text;
  return `${text.slice(0, at)}==${text.slice(at, at + key.length)}==${text.slice(at + key.length)}`;
}
function search(c: Call) {
  const key = plain((query(c, 'keyword') ?? query(c, 'contentSearch') ?? '').trim());
  const [actors, tags, topics] = [queryList(c, 'actors'), queryList(c, 'tagNames'), queryList(c, 'topics')];
  const tag = query(c, 'tagName');
  const [from, to] = [query(c, 'startTime'), query(c, 'endTime')].map((time) =>
    time ? Date.parse(time) : NaN,
  );
  const groupId = query(c, 'groupId');
  const group = groupId ? groupById(c, groupId) : undefined;
  // Only the search for contents asks for the groups inside, and leaves them out where it doesn't.
  const isWide = query(c, 'isIncludedInnerGroups') !== 'false';
  const inner = group && isWide ? innerGroups(c.env.state, group) : [];
  const places = group && new Set([group, ...inner].map(({ id }) => id));
  const categoryIds = queryList(c, 'category_ids');
  const found = all(c).filter(
    (one) =>
      (!key || matches(key, one.text, one.title ?? '', one.summary ?? '')) &&
      (!actors.length || actors.includes(one.actorId)) &&
      (!tags.length || one.tags.some(({ name }) => tags.includes(name))) &&
      (!tag || one.tags.some(({ name }) => name === tag)) &&
      (!topics.length || one.categories.some(({ id }) => topics.includes(id))) &&
      (!categoryIds.length || one.categories.some(({ id }) => categoryIds.includes(id))) &&
      !(one.createdAt < from!) &&
      !(one.createdAt > to!) &&
      (!places || one.groupIds.some((id) => places.has(id))) &&
      isListed(c, one),
  );
  return { key, found: newestFirst(found) };
}
for (const [path, type] of [
  ['/contents', undefined],
  ['/posts', undefined],
  ['/articles', 'ARTICLE'],
] as const) {
  feeds.get(path, (c) => {
    const { key, found } = search(c);
    return page(c, type ? found.filter((one) => one.type === type) : found, (one) => ({
      ...recordOf(c, one),
      highlight: marked(one.text, key),
      titleHighlight: marked(one.title, key),
      summaryHighlight: marked(one.summary, key),
    }));
  });
}

const searches = (c: Call) => c.env.state.searches.get(c.get('userId')) ?? [];
feeds.get('/recent-searches', (c) =>
  answer(c, { recentSearches: searches(c).slice(0, number(c, 'limit', 20)) }),
);
feeds.post('/recent-searches', async (c) => {
  const { keyword = '' } = await body<{ keyword: string }>(c);
  if (!keyword.trim()) refuse(400, 'api.validation_error');
  const others = searches(c).filter((one) => one.keyword !== keyword);
  const entry = { id: crypto.randomUUID(), keyword };
  c.env.state.searches.set(c.get('userId'), [entry, ...others].slice(0, 20));
  return answer(c, entry);
});
feeds.delete('/recent-searches/:id/delete', (c) => {
  const left = searches(c).filter(({ id }) => id !== c.req.param('id'));
  c.env.state.searches.set(c.get('userId'), left);
  return done(c);
});
feeds.delete('/recent-searches/:target/clean', (c) => {
  c.env.state.searches.delete(c.get('userId'));
  return done(c);
});

feeds.get('/category', (c) => {
  const name = plain(query(c, 'name') ?? '');
  const list = categories.filter((category) => matches(name, category.name));
  const { shown, meta } = partOf(c, list, ({ id }) => id);
  return answer(c, { list: shown, meta });
});
feeds.get('/category/:id', (c) =>
  answer(c, categories.find(({ id }) => id === c.req.param('id')) ?? refuse(404, 'category.not_found')),
);

feeds.get('/contents/:id/series', (c) => {
  const { id } = readable(c, c.req.param('id'));
  const series = all(c).filter(
    (one) => one.type === 'SERIES' && one.itemIds.includes(id) && isListed(c, one),
  );
  return answer(c, { list: series.map((one) => recordOf(c, one)), meta: { total: series.length } });
});
feeds.get('/series', (c) => {
  const groupIds = queryList(c, 'groupIds');
  const { found } = search(c);
  return page(
    c,
    found.filter(
      (one) =>
        one.type === 'SERIES' && (!groupIds.length || one.groupIds.some((id) => groupIds.includes(id))),
    ),
  );
});
feeds.get('/series/items', (c) => {
  const ids = queryList(c, 'seriesIds');
  const series = all(c).filter((one) => one.type === 'SERIES' && ids.includes(one.id) && isListed(c, one));
  return answer(c, { series: series.map((one) => recordOf(c, one)) });
});
