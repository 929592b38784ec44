/*
 * Describes the choices that narrow a tag's contents, where an undefined field narrows nothing,
 * and lists the content types on offer.
 */
import type { ContentActor, PostType } from '../../../api/contentTypes';
import type { DateRange } from '../../../components/DateRange/dateRanges';

/** What narrows the contents of a tag. */
export interface TagFilter {
  postType?: PostType;
  createdBy?: ContentActor;
  datePosted?: DateRange;
}

/**
 * The literal keys are kept and still checked against PostType, so a misspelt type doesn't
 * compile.
 */
export const postTypeFilter = [
  { key: 'POST', text: 'home:newsfeed_search.filter_post' },
  { key: 'ARTICLE', text: 'home:newsfeed_search.filter_article' },
  { key: 'SERIES', text: 'home:newsfeed_search.filter_series' },
] as const satisfies { key: PostType; text: string }[];
