import type { FeedFilterOption } from '../../components/TabBar/Tab';
import { AttributeFeed, ContentFeed } from '../../config/feedFilters';
import { own } from '../../utils/own';

export const HEADER_CONTENT_FEED_FILTER = [
  { id: ContentFeed.ALL, text: 'home:title_feed_content_all' },
  { id: ContentFeed.POST, text: 'home:title_feed_content_posts' },
  { id: ContentFeed.ARTICLE, text: 'home:title_feed_content_articles' },
  { id: ContentFeed.SERIES, text: 'home:title_feed_content_series' },
] as const satisfies FeedFilterOption[];

export const HEADER_ATTRIBUTE_FEED_FILTER = [
  { id: AttributeFeed.ALL, text: 'home:title_feed_attritube_all' },
  { id: AttributeFeed.IMPORTANT, text: 'home:title_feed_attritube_important' },
  { id: AttributeFeed.SAVED, text: 'home:title_feed_attritube_saved' },
] as const satisfies FeedFilterOption[];

/** Of a link to a community or group, as it was written. */
export interface TimelineQuery {
  type?: string;
  filter?: string;
}

const contentFilters = { POST: ContentFeed.POST, ARTICLE: ContentFeed.ARTICLE, SERIES: ContentFeed.SERIES };
const attributeFilters = {
  newsfeed: AttributeFeed.ALL,
  important: AttributeFeed.IMPORTANT,
  saved: AttributeFeed.SAVED,
};

/** What a link narrows the timeline to. */
export const getFilterTimelineByQuery = ({ type = '', filter = '' }: TimelineQuery = {}) => ({
  contentFilter: own<ContentFeed>(contentFilters, type) ?? ContentFeed.ALL,
  attributeFilter: own<AttributeFeed>(attributeFilters, filter) ?? AttributeFeed.ALL,
});
