import type { CommentRecord, ContentRecord, CursorPage } from '../../api/contentTypes';
import type { ReactionCounts } from '../../store/content/reactions';

/** A list of comments without any. */
export const defaultList = [{ title: '', type: 'empty', data: [] as CommentRecord[] }];

/** Each comment as a section, with its last reply. */
export const getSectionData = (comments?: CommentRecord[]) =>
  comments?.length
    ? comments.map((comment, index) => ({ comment, index, data: comment.child?.list?.slice(-1) ?? [] }))
    : defaultList;

/** A refresh begins anew, every other page follows what is there. */
export const getNewPosts = (
  isRefresh: boolean,
  response: { data?: CursorPage<ContentRecord> } | undefined,
  list: ContentRecord[],
) => [...(isRefresh ? [] : list), ...(response?.data?.list ?? [])];

interface PostMenuEntry {
  shouldBeHidden?: boolean;
  notShowForActor?: boolean;
  /** Only the author has it. */
  requireIsActor?: boolean;
  /** Only contents with reactions have it. */
  requireReactionCounts?: boolean;
}

/** The entries of a post's menu that a member has. */
export const getPostMenus = <Entry extends PostMenuEntry>(
  entries: Entry[],
  isActor: boolean,
  counts?: ReactionCounts,
) =>
  entries
    .filter(({ shouldBeHidden, notShowForActor, requireIsActor, requireReactionCounts }) => {
      if (shouldBeHidden || notShowForActor) return false;
      if (!requireIsActor && !requireReactionCounts) return true;
      const hasReactions = Object.keys(counts ?? {}).length > 0;
      return Boolean((requireIsActor && isActor) || (requireReactionCounts && hasReactions));
    })
    .map((entry) => ({ ...entry }));
