import type { PostType } from '../../api/contentTypes';
import { rootNavigation } from '../../navigation/navigation';

interface Place {
  /** With the keyboard up, to comment. */
  focusComment?: true;
  /** At the latest comment. */
  scrollToBottom?: true;
}

/** Opens the page of a content, whatever its kind. */
export function openContent({ id, type }: { id: string; type?: PostType }, place: Place = {}) {
  const { focusComment, scrollToBottom } = place;
  if (type === 'SERIES') rootNavigation.navigate('series-detail', { seriesId: id });
  else if (type === 'ARTICLE') rootNavigation.navigate('article-detail', { articleId: id, ...place });
  else {
    rootNavigation.navigate('post-detail', {
      post_id: id,
      ...(focusComment && { focus_comment: true }),
      ...(scrollToBottom && { scroll_to_bottom: true }),
    });
  }
}
