import type { ContentRecord } from '../../api/contentTypes';
import { definePorts } from '../../utils/ports';

/** What the stores of contents need of the parts that draw them. Filled once, when the app starts. */
export const contentPorts = definePorts('content', {
  /** Fetches the pictures that the cards of these contents will show. */
  preloadImages: (_contents: ContentRecord[]) => {},
  /** Loads the still pictures of the contents' videos ahead. */
  preloadThumbnails: (_contents: ContentRecord[]) => {},
  hideReactionBar: () => {},
  /** Puts a post of the member's own on top of the feed, once its video is ready. */
  showPublishedPost: (_postId: string): Promise<void> => Promise.resolve(),
  /** Loads the feed anew, from its top. */
  refreshHome: () => {},
  /** Takes a content that is no longer saved off the list of saved ones. */
  dropFromSavedFeed: (_contentId: string) => {},
  /** Takes a content that is no longer important off the feed's lists of important ones. */
  dropFromImportantFeeds: (_contentId: string) => {},
});
