// Articles as the app gets them: with their text, and with the series that hold them.
import type { Call } from '../../http.ts';
import { articleBody } from '../../world/articles.ts';
import type { Content } from '../../world/contents.ts';
import { isListed } from './access.ts';
import { contentRecord } from './records.ts';

/** What nobody has edited yet is written once. */
const written = new WeakMap<Content, string>();

export function bodyOf(c: Call, content: Content) {
  const { groups, members, url } = c.env.state;
  const group = groups.get(content.groupIds[0] ?? '');
  if (content.body !== undefined) return content.body.replaceAll('{url}', url);
  if (!group || !content.text) return undefined;
  const known = written.get(content);
  if (known) return known;
  const authors = [...group.members].map((id) => members.get(id)!);
  const body = articleBody(content, group, authors, url);
  written.set(content, body);
  return body;
}

/** The series that hold a content, as far as the member may read them. */
const seriesOf = (c: Call, { id }: Content) =>
  [...c.env.state.contents.values()]
    .filter((one) => one.type === 'SERIES' && one.itemIds.includes(id) && isListed(c, one))
    .map((one) => ({ id: one.id, title: one.title }));

export const recordOf = (c: Call, content: Content) =>
  content.type === 'SERIES'
    ? contentRecord(c, content)
    : {
        ...contentRecord(c, content),
        series: seriesOf(c, content),
        ...(content.type === 'ARTICLE' && { content: bodyOf(c, content) }),
      };
