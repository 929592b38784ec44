import type { ContentRecord } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { showFailure } from '../showFailure';
import { forgetIfGone } from './carryOutOn';
import { recordOf } from './compose/postInHand';
import { usePostsStore } from './postsStore';

const idsOf = (items?: { id?: string }[] | null) => (items ?? []).map(({ id = '' }) => id);

/** An article as the service takes it: with the ids of what belongs to it. */
export const articleBody = (article: ContentRecord) => {
  const { title, content, audience, mentions, summary, categories, coverMedia, wordCount, scope } = article;
  return {
    title,
    content,
    audience: { groupIds: idsOf(audience?.groups), userIds: idsOf(audience?.users) },
    mentions,
    summary,
    categories: idsOf(categories),
    ...(coverMedia?.id && { coverMedia: { id: coverMedia.id } }),
    series: idsOf(article.series),
    tags: idsOf(article.tags),
    wordCount,
    scope,
  };
};

/** Saves a stored post or article with other series and tags. Resolves with whether the service has taken them. */
export async function saveSeriesTags(
  stored: ContentRecord,
  changes: Pick<ContentRecord, 'series' | 'tags'>,
): Promise<boolean> {
  const content = { ...stored, ...changes };
  const { id, type } = content;
  const isSame = sameMember();
  try {
    const { data } =
      type === 'ARTICLE'
        ? await streamApi.putEditArticle(id, articleBody(content))
        : await streamApi.putEditPost({ postId: id, data: recordOf(content) });
    if (isSame()) usePostsStore.getState().actions.addToPosts({ data });
    return isSame();
  } catch (failure) {
    if (isSame()) {
      forgetIfGone(id, failure);
      showFailure(failure);
    }
    return false;
  }
}
