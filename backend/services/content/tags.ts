// Tags of communities, on contents or waiting for some.
import { randomUUID } from 'node:crypto';

import {
  answer,
  body,
  type Call,
  done,
  messageFor,
  partOf,
  query,
  queryList,
  refuse,
  routes,
} from '../../http.ts';
import { matches, plain } from '../../words.ts';
import { may } from '../group/access.ts';

export const tags = routes();

/** The tags of the communities around the given groups, the newest first. */
function tagsOf(c: Call) {
  const { groups, contents, tags } = c.env.state;
  const ids = queryList(c, 'groupIds').map((id) => groups.get(id)?.communityId);
  const counts = new Map<string, { id: string; name: string; totalUsed: number }>();
  // New tags are pushed to the end and a Map keeps its insertion order, so walking backwards puts
  // the newest first. Starting at 0 also lists tags that no content carries.
  for (const { id, name, communityId } of tags.toReversed()) {
    if (!ids.length || ids.includes(communityId)) counts.set(id, { id, name, totalUsed: 0 });
  }
  for (const one of contents.values()) {
    // The first group of a content alone decides its community. Without groupIds in the query,
    // every content that has tags is counted.
    if (!one.tags.length || (ids.length && !ids.includes(groups.get(one.groupIds[0] ?? '')?.communityId)))
      continue;
    for (const { id, name } of one.tags) {
      // A content can carry a tag that is missing from the state's list. It joins here, behind the
      // listed ones, and still gets its count.
      const known = counts.get(id) ?? { id, name, totalUsed: 0 };
      known.totalUsed++;
      counts.set(id, known);
    }
  }
  return [...counts.values()];
}
tags.get('/tags', (c) => {
  const name = plain(query(c, 'name') ?? '');
  const list = tagsOf(c).filter((tag) => matches(name, tag.name));
  const { shown, meta } = partOf(c, list, ({ id }) => id);
  return answer(c, { list: shown, meta });
});
tags.get('/tags/search', (c) => {
  const key = plain(query(c, 'keyword') ?? '');
  const names = tagsOf(c).map(({ name }) => name);
  // Names are unique only within a community, so the Set drops repeats between communities before
  // the 25 are cut off.
  return answer(c, { list: [...new Set(names)].filter((name) => matches(key, name)).slice(0, 25) });
});

/** No two tags of a community have one name. */
function checkedName(c: Call, name: string, communityId: string, ownId?: string) {
  const text = name.trim();
  if (!text || name.length > 32) refuse(400, 'api.validation_error');
  const { tags, contents, groups } = c.env.state;
  const isSame = (tag: { name: string }) => tag.name.toUpperCase() === text.toUpperCase();
  // Names are compared without regard to case, also with tags found only on contents. Passing
  // ownId leaves out the tag itself, so renaming "food" to "Food" is no clash with its own entry.
  const isKnown =
    tags.some((tag) => tag.communityId === communityId && isSame(tag) && tag.id !== ownId) ||
    contents
      .values()
      .some((one) => one.tags.some(isSame) && groups.get(one.groupIds[0] ?? '')?.communityId === communityId);
  return isKnown ? refuse(400, 'tag.name_existed') : text;
}

tags.post('/tags', async (c) => {
  const {
    name = '',
    groupId = '',
    communityId = c.env.state.groups.get(groupId)?.communityId,
  } = await body<Record<'name' | 'groupId' | 'communityId', string>>(c);
  const root = [...c.env.state.groups.values()].find(
    (group) => group.isCommunity && group.communityId === communityId,
  );
  if (!root || !may(c, root, 'cud_tags')) refuse(403, 'api.forbidden');
  // The root found above has this communityId, so it can't be undefined here.
  const tag = { id: randomUUID(), name: checkedName(c, name, communityId!), communityId: communityId! };
  c.env.state.tags.push(tag);
  return answer(c, { ...tag, totalUsed: 0 }, messageFor(c, 'tag.created'));
});

/** A tag that no content carries yet, for who may change the community's tags. */
function changedTag(c: Call) {
  const { state } = c.env;
  const id = c.req.param('id') ?? '';
  const user = state.contents.values().find(({ tags }) => tags.some((tag) => tag.id === id));
  const tag = state.tags.find((one) => one.id === id);
  // A tag known only from a content has no communityId of its own; the content's first group
  // supplies it.
  const communityId = tag?.communityId ?? state.groups.get(user?.groupIds[0] ?? '')?.communityId;
  const root = state.groups.values().find((group) => group.isCommunity && group.communityId === communityId);
  if (!root) return refuse(404, 'tag.not_found');
  if (!may(c, root, 'cud_tags')) refuse(403, 'api.forbidden');
  // Being in use is told last, after the 404 and the 403, so only those who may change tags learn
  // of it.
  return user || !tag ? refuse(400, 'tag.in_use') : tag;
}
tags.put('/tags/:id', async (c) => {
  const tag = changedTag(c);
  const { name = '' } = await body<{ name: string }>(c);
  // The tag is the very object in the state, so this assignment is the whole change. A refused
  // name leaves the old one in place.
  tag.name = checkedName(c, name, tag.communityId, tag.id);
  return answer(c, { ...tag, totalUsed: 0 }, messageFor(c, 'tag.changed'));
});
tags.delete('/tags/:id', (c) => {
  const { id } = changedTag(c);
  c.env.state.tags = c.env.state.tags.filter((tag) => tag.id !== id);
  return done(c, 'tag.deleted');
});
