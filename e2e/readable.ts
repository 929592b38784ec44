import type { Backend } from '../backend/server.ts';
import { signedInAs } from '../test/client.ts';

/** The newest posts of others in a member's communities, as the feed begins. */
export function newestPosts({ state }: Backend, username = 'ann.whitfield') {
  const reader = [...state.members.values()].find((member) => member.username === username)!;
  return [...state.contents.values()].filter(
    ({ type, status, groupIds, actorId }) =>
      type === 'POST' &&
      status === 'PUBLISHED' &&
      actorId !== reader.id &&
      groupIds.some((id) => state.groups.get(id)!.members.has(reader.id)),
  );
}

/** What makes a content of the world one that shows a text, and lets itself be reacted to. */
export const plain = {
  images: [],
  video: undefined,
  link: undefined,
  files: [],
  quiz: undefined,
  canReact: true,
  canComment: true,
  importantUntil: undefined,
};

/** A post of Ann's in a community that is Lan's too, and what Lan says about it. */
export async function lanOnAnnsPost(backend: Backend) {
  const { contents, groups, members } = backend.state;
  const club = [...groups.values()].find(({ name }) => name === 'Supper Club')!;
  const post = [...contents.values()].find(
    ({ type, status, groupIds }) => type === 'POST' && status === 'PUBLISHED' && groupIds[0] === club.id,
  )!;
  const ann = [...members.values()].find(({ username }) => username === 'ann.whitfield')!;
  Object.assign(post, plain, { actorId: ann.id, groupIds: [club.id], text: 'Soup on Friday?' });
  const lan = await signedInAs(backend, 'lan@example.com');
  const say = (content: string) => lan.post('/v1/content/comments', { postId: post.id, content });
  return { club, post, say };
}
