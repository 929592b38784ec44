import type { ContentActor, MentionMap } from '../../api/contentTypes';

type Chosen = Record<string, ContentActor & { data?: ContentActor }>;

/** The chosen members whom a text still mentions. */
export const getMentionsFromContent = (content: string, chosen: Chosen): MentionMap =>
  Object.fromEntries(
    Object.entries(chosen).flatMap(([username, user]) =>
      username && content.includes(`@${username}`) ? [[username, user.data ?? user]] : [],
    ),
  );
