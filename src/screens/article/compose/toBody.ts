import type { ContentRecord } from '../../../api/contentTypes';
import { useMentionInputStore } from '../../../store/content/mentionInputStore';
import { usePostsStore } from '../../../store/content/postsStore';
import { articleBody } from '../../../store/content/saveSeriesTags';
import { countWordsFromContent, getMentionedMembers } from '../../../utils/articleBody';
import type { ComposedArticle } from './createArticleStore';

/** The article in hand as the service takes it. */
export function toBody(article: ComposedArticle, id: string) {
  const stored: ContentRecord = usePostsStore.getState().posts[id] ?? { id };
  const chosen = useMentionInputStore.getState().tempSelected;
  const mentions = getMentionedMembers(article.content).map((member) => {
    const { username } = member;
    return [username, stored.mentions?.[username] ?? chosen[username]?.data ?? member] as const;
  });
  return articleBody({
    ...stored,
    ...article,
    mentions: Object.fromEntries(mentions),
    wordCount: countWordsFromContent(article.content),
  });
}
