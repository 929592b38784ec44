import type { Backend } from '../backend/server.ts';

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
