// Tags of communities, on contents or waiting for some.
import { randomUUID } from 'node:crypto';

import { answer, body, type Call, done, partOf, query, queryList, refuse, routes } from '../../http.ts';
import { matches, plain } from '../../words.ts';
import { may } from '../group/access.ts';
import { touch } from './access.ts';

export const tags = routes();

/** The tags of the communities around the given groups, the newest first. */
function tagsOf(c: Call) {
  const { groups, contents, tags } = c.env.state;
  const ids = queryList(c, 'groupIds').map((id) => groups.get(id)?.communityId);
  const counts = new Map<string, { id: string; name: string; totalUsed: number }>();
  for (const { id, name, communityId } of tags.toReversed()) {
    if (!ids.length || ids.includes(communityId)) counts.set(id, { id, name, totalUsed: 0 });
  }
  for (const one of contents.values()) {
    if (!one.tags.length || (ids.length && !ids.includes(groups.get(one.groupIds[0] ?? '')?.communityId)))
      continue;
    for (const { id, name } of one.tags) {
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
  return answer(c, { list: [...new Set(names)].filter((name) => matches(key, name)).slice(0, 25) });
});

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
  if (!name.trim() || name.length > 32) refuse(400, 'api.validation_error');
  const isKnown = c.env.state.tags.some((tag) => tag.communityId === communityId && tag.name === name.trim());
  if (isKnown) refuse(400, 'tag.name_existed');
  const tag = { id: randomUUID(), name: name.trim(), communityId: communityId! };
  c.env.state.tags.push(tag);
  return answer(c, { ...tag, totalUsed: 0 });
});

/** A tag with all contents that have it, for who may change the community's tags. */
function changedTag(c: Call) {
  const { state } = c.env;
  const id = c.req.param('id') ?? '';
  const used = [...state.contents.values()].filter(({ tags }) => tags.some((tag) => tag.id === id));
  const communityId =
    state.tags.find((tag) => tag.id === id)?.communityId ??
    state.groups.get(used[0]?.groupIds[0] ?? '')?.communityId;
  const root = [...state.groups.values()].find(
    (group) => group.isCommunity && group.communityId === communityId,
  );
  if (!root) return refuse(404, 'tag.not_found');
  if (!may(c, root, 'cud_tags')) refuse(403, 'api.forbidden');
  return { id, used };
}
tags.put('/tags/:id', async (c) => {
  const { id, used } = changedTag(c);
  const { name = '' } = await body<{ name: string }>(c);
  if (!name.trim() || name.length > 32) refuse(400, 'api.validation_error');
  const own = c.env.state.tags.find((tag) => tag.id === id);
  if (own) own.name = name.trim();
  for (const content of used) {
    content.tags = content.tags.map((tag) => (tag.id === id ? { id, name: name.trim() } : tag));
    touch(c, content);
  }
  return answer(c, { id, name: name.trim(), totalUsed: used.length });
});
tags.delete('/tags/:id', (c) => {
  const { id, used } = changedTag(c);
  if (used.length) refuse(400, 'tag.in_use');
  c.env.state.tags = c.env.state.tags.filter((tag) => tag.id !== id);
  return done(c, 'tag.deleted');
});
