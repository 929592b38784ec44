import { AppConfig } from '../config/appConfig';
import type { OffsetList } from './contentTypes';
import { callsOf, type Query } from './endpoints';
import { type RequestConfig, sendQuietly } from './request';
import { DEFAULT_LIMIT, streamApiConfig as table } from './streamApiConfig';

/** Resolves with the envelope's `data` alone. */
const listOf =
  <Values extends unknown[], Result>(endpoint: (...values: Values) => RequestConfig<Result>) =>
  async (...values: Values): Promise<Result | undefined> =>
    (await sendQuietly(endpoint(...values)))?.data;

const offsetPageOf =
  <Options extends Query, Item>(endpoint: (options: Options) => RequestConfig<OffsetList<Item>>) =>
  async (options: Options) => {
    const answer = await sendQuietly(endpoint(options));
    // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
    if (!answer?.data) throw answer;
    const { list = [], meta } = answer.data;
    const end = (options.offset || 0) + (options.limit || DEFAULT_LIMIT);
    const total = meta?.total;
    return { data: list, canLoadMore: total !== undefined && end <= total, total };
  };

const calls = callsOf(table);

/** All requests to the content service. */
export const streamApi = {
  ...calls,

  getNewsfeed: listOf(table.getNewsfeed),
  getNewsFeedRecommendation: listOf(table.getNewsFeedRecommendation),
  getNewsFeedFollowing: listOf(table.getNewsFeedFollowing),
  getSavedContent: listOf(table.getSavedContent),
  getSearchPost: listOf(table.getSearchPost),
  searchContent: listOf(table.searchContent),
  getRecentSearchKeywords: listOf(table.getRecentSearchKeyword),
  postNewRecentSearchKeyword: listOf(table.postNewRecentSearchKeyword),
  deleteCleanRecentSearch: listOf(table.deleteClearRecentSearch),
  deleteRecentSearchById: listOf(table.deleteRecentSearchById),

  getArticleTopicDetail: offsetPageOf(table.getArticleTopicDetail),
  getPostByParams: offsetPageOf(table.getPostByParams),

  getTimelinePosts: (groupId: string, query: Query = {}) =>
    calls.getTimelinePosts(groupId, {
      after: query.after || null,
      limit: query.limit || AppConfig.recordsPerPage,
      ...query,
    }),
  getCommentsByPostId: (options?: Query) =>
    options?.postId ? calls.getCommentsByPostId(options) : Promise.reject(new Error('Post Id not found')),
};
