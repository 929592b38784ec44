import { AppConfig } from '../config/appConfig';
import type {
  AudiencePermit,
  CommentBody,
  ContentMenuSettings,
  CommentRecord,
  ContentRecord,
  CursorPage,
  GifRecord,
  OffsetList,
  ReactionRecord,
  ReactionRequest,
  ReportedTarget,
  SeoContentBody,
  TagRecord,
} from './contentTypes';
import { methodsOf, type Query } from './endpoints';
import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';
import type {
  QuizParticipantRecord,
  QuizQuestionRecord,
  QuizRecord,
  QuizSummaryRecord,
  QuizUserAnswerRecord,
  ScoreboardEntryRecord,
} from './quizTypes';

/** Page size of most lists. */
export const DEFAULT_LIMIT = 10;

const { get, post, put, patch, remove } = methodsOf(apiProviders.orveFeed, {
  useRetry: true,
  useCamelCase: true,
  headers: { 'x-version-id': apiVersionId.content },
});

interface ReportRequest {
  targetId: string;
  reasonType: string;
  reason: string;
}

/** What the content service answers to. Limits and offsets of 0 mean the standard ones. */
export const streamApiConfig = {
  // Newsfeeds and lists of contents
  getNewsfeed: (options: Query = {}) =>
    get<CursorPage<ContentRecord>>('contents/published', {
      params: {
        order: options.order || 'DESC',
        limit: options.limit,
        after: options.after,
        idGte: options.idGte,
        idLte: options.idLte,
        idGt: options.idGt,
        idLt: options.idLt,
        isImportant: options.isImportant,
        isSaved: options.isSaved,
        isMine: options.isMine,
        type: options.type,
      },
    }),
  getNewsFeedRecommendation: (query: Query) =>
    get<CursorPage<ContentRecord>>('newsfeed/recommendation', { params: query }),
  getNewsFeedFollowing: (query: Query) =>
    get<CursorPage<ContentRecord>>('newsfeed/following', { params: query }),
  getSavedContent: (query: Query) => get<CursorPage<ContentRecord>>('contents/saved', { params: query }),
  getTimelinePosts: (groupId: string, query: Query) =>
    get<CursorPage<ContentRecord>>(`timeline/${segment(groupId)}`, { params: query }),
  getDraftContents: (options: Query = {}) =>
    get<CursorPage<ContentRecord>>('contents/draft', {
      params: {
        limit: options.limit || DEFAULT_LIMIT,
        after: options.endCursor,
        isProcessing: options.isProcessing || false,
        type: options.type,
      },
    }),
  getScheduledContents: (query: Query) =>
    get<CursorPage<ContentRecord>>('contents/schedule', { params: query }),
  getTotalDraft: () => get('content/total-draft'),
  getTotalContents: (statuses: string[]) =>
    get<Record<string, number>>('contents/count', { params: { statuses } }),
  getTotalQuizzes: (statuses: string[]) =>
    get<Record<string, number>>('quizzes/count', { params: { statuses } }),
  getPostByParams: (options: Query = {}) =>
    get<OffsetList<ContentRecord>>('posts/params', {
      params: { status: options.status, offset: options.offset || 0, limit: options.limit || DEFAULT_LIMIT },
    }),
  getArticleByParams: (query: Query = {}) => get('articles/params', { params: { order: 'ASC', ...query } }),

  // Search and recent searches
  getSearchPost: (query: Query) => get<CursorPage<ContentRecord>>('posts', { params: query }),
  searchContent: (query: Query) => get<CursorPage<ContentRecord>>('contents', { params: query }),
  getRecentSearchKeyword: (query: Query) =>
    get<{ recentSearches?: { id: string; keyword: string }[] }>('recent-searches', { params: query }),
  postNewRecentSearchKeyword: (body: object) => post('recent-searches', { data: body }),
  deleteClearRecentSearch: (target: string) => remove(`recent-searches/${segment(target)}/clean`),
  deleteRecentSearchById: (id: string) => remove(`recent-searches/${segment(id)}/delete`),

  // Any content (post, article or series)
  postSaveContent: (contentId: string) => post(`contents/${segment(contentId)}/save`),
  postUnsaveContent: (contentId: string) => remove(`contents/${segment(contentId)}/unsave`),
  putMarkAsRead: (contentId: string) => put(`contents/${segment(contentId)}/mark-as-read`),
  putMarkSeenContent: (contentId: string) => put(`contents/${segment(contentId)}/seen`),
  getUsersInterestedContent: (contentId: string, options: Query = {}) =>
    get(`contents/${segment(contentId)}/seen-users`, {
      params: { limit: options.limit || 20, offset: options.offset || 0 },
    }),
  getMenuContent: (contentId: string) =>
    get<ContentMenuSettings>(`contents/${segment(contentId)}/menu-settings`),
  putEditSettings: ({ id, setting }: { id: string; setting: object }) =>
    put(`contents/${segment(id)}/setting`, { data: { ...setting } }),
  hideContent: (contentId: string, body: object) =>
    post(`contents/${segment(contentId)}/hide`, { data: body }),
  reportContent: ({ targetId, reasonType, reason }: ReportRequest) =>
    post(`contents/${segment(targetId)}/reports`, { data: { reasonType, reason } }),
  getReportedContents: (query: Query) =>
    get<CursorPage<ReportedTarget<ContentRecord>>>('contents/reports', { params: query }),
  getAudiencesPermit: (contentId: string, query?: Query) =>
    get<{ groups?: AudiencePermit[] }>(`contents/${segment(contentId)}/audiences`, { params: query }),
  shareContentToQAVChat: (contentId: string, groupIds: string[]) =>
    post(`contents/${segment(contentId)}/chats`, { data: { groupIds } }),
  getSeriesContent: (contentId: string) =>
    get<{ list?: ContentRecord[] }>(`contents/${segment(contentId)}/series`),
  validateSeriesTags: (body: object) => post('contents/validate-series-tags', { data: body }),
  rescheduleContent: (contentId: string, scheduledAt: string) =>
    put(`contents/${segment(contentId)}/reschedule`, { data: { scheduledAt } }),
  updatePinContent: (contentId: string, pinGroupIds: string[], unpinGroupIds: string[]) =>
    put(`contents/pinned-content/${segment(contentId)}`, { data: { pinGroupIds, unpinGroupIds } }),
  getPinContentsGroup: (groupId: string) =>
    get<ContentRecord[] | undefined>(`contents/pinned-content/groups/${segment(groupId)}`),
  reorderPinContentGroup: (body: object, groupId: string) =>
    post(`contents/pinned-content/groups/${segment(groupId)}/order`, { data: body }),

  // Posts
  getPostDetail: ({ postId, ...query }: { postId: string } & Query) =>
    get<ContentRecord>(`posts/${segment(postId)}`, { params: query }),
  postCreateNewPost: (body: object) => post<ContentRecord>('posts', { data: body }),
  postCreateNewPostAsGroupId: (body: object, groupId: string) =>
    post<ContentRecord>(`manage/groups/${segment(groupId)}/posts`, { data: body }),
  /** Without data the post goes out as it is stored. */
  putPublishPost: ({ postId, data }: { postId: string; data?: object }) =>
    put<ContentRecord>(`posts/${segment(postId)}/publish`, { data }),
  putEditPost: ({ postId, data }: { postId: string; data?: object }) =>
    put<ContentRecord>(`posts/${segment(postId)}`, { data }),
  putAutoSavePost: ({ postId, data }: { postId: string; data: object }) =>
    patch(`posts/${segment(postId)}`, { data }),
  schedulePost: (postId: string, body: object) => put(`posts/${segment(postId)}/schedule`, { data: body }),
  deletePost: (postId: string) => remove(`posts/${segment(postId)}`),

  // Articles and categories
  createArticle: () => post<ContentRecord>('articles'),
  publishDraftArticle: (articleId: string, body: object) =>
    put<ContentRecord>(`articles/${segment(articleId)}/publish`, { data: body }),
  putEditArticle: (articleId: string, body: object) =>
    put<ContentRecord>(`articles/${segment(articleId)}`, { data: body }),
  putAutoSaveArticle: (articleId: string, body: object) =>
    patch<ContentRecord>(`articles/${segment(articleId)}`, { data: body }),
  scheduleArticle: (articleId: string, scheduledAt: string) =>
    put(`articles/${segment(articleId)}/schedule`, { data: { scheduledAt } }),
  getArticleDetail: (articleId: string) => get<ContentRecord>(`articles/${segment(articleId)}`),
  deleteArticle: (articleId: string) => remove(`articles/${segment(articleId)}`),
  getArticles: (query: Query) => get('articles', { params: query }),
  getCategories: (query: Query) =>
    get<CursorPage<{ id: string; name: string }>>('category', { params: query }),
  getTopicDetail: (categoryId: string) =>
    get<{ id: string; name: string }>(`category/${segment(categoryId)}`),
  getArticleTopicDetail: (options: { id: string } & Query) =>
    get<OffsetList<ContentRecord>>(`articles?category_ids[]=${segment(options.id)}`, {
      params: {
        offset: options.offset || 0,
        limit: options.limit || DEFAULT_LIMIT,
        isProcessing: options.isProcessing || false,
      },
    }),

  // Series
  postCreateNewSeries: (body: object) => post<ContentRecord>('series', { data: body }),
  postCreateNewSeriesAsGroupId: (body: object, groupId: string) =>
    post<ContentRecord>(`manage/groups/${segment(groupId)}/series`, { data: body }),
  getSeriesDetail: (seriesId: string) => get<ContentRecord>(`series/${segment(seriesId)}`),
  editSeries: (seriesId: string, body: object) =>
    put<ContentRecord>(`series/${segment(seriesId)}`, { data: body }),
  deleteSeries: (seriesId: string) => remove(`series/${segment(seriesId)}`),
  searchSeries: (query: Query) => get<OffsetList<ContentRecord>>('series', { params: query }),
  reorderItemsInSeries: (seriesId: string, body: object) =>
    put(`series/${segment(seriesId)}/items/order`, { data: body }),
  addContentInSeries: (seriesId: string, body: object) =>
    put(`series/${segment(seriesId)}/items`, { data: body }),
  removeItemFromSeriesDetail: (seriesId: string, body: object) =>
    remove(`series/${segment(seriesId)}/items`, { data: body }),
  searchContentsInSeries: (seriesId: string, options: Query = {}) =>
    get<CursorPage<ContentRecord>>(`series/${segment(seriesId)}/contents`, {
      params: { keyword: options.keywork, limit: options.limit || DEFAULT_LIMIT, after: options.endCursor },
    }),
  getContentsInSeries: (seriesIds: string[]) =>
    get<{ series?: ContentRecord[] }>('series/items', { params: { seriesIds } }),

  // Comments
  getCommentsByPostId: (options: Query) =>
    get<CursorPage<CommentRecord>>('comments', {
      params: {
        order: options.order || 'ASC',
        limit: options.limit || AppConfig.commentLimit,
        after: options.endCursor,
        before: options.startCursor,
        postId: options.postId,
        parentId: options.parentId,
      },
    }),
  postNewComment: ({ postId, data }: { postId: string; data: CommentBody }) =>
    post<CommentRecord>('comments', {
      data: { postId, content: data.content, media: data.media, giphy: data.giphy, mentions: data.mentions },
    }),
  postReplyComment: ({
    postId,
    parentCommentId,
    data,
  }: {
    postId: string;
    parentCommentId: string;
    data: CommentBody;
  }) => post<CommentRecord>(`comments/${segment(parentCommentId)}/reply`, { data: { postId, ...data } }),
  putEditComment: (commentId: string, body: object) =>
    put<CommentRecord>(`comments/${segment(commentId)}`, { data: body }),
  deleteComment: (commentId: string) => remove(`comments/${segment(commentId)}`),
  getCommentDetail: (commentId: string, options: Query = {}) =>
    get<CursorPage<CommentRecord>>(`comments/${segment(commentId)}`, {
      params: { limit: options.limit || 1, targetChildLimit: options.targetChildLimit || 10 },
    }),
  getCommentDetailWithReport: (commentId: string) =>
    get<CommentRecord>(`comments/${segment(commentId)}/reports`),
  reportComment: ({ targetId, reasonType, reason }: ReportRequest) =>
    post(`comments/${segment(targetId)}/reports`, { data: { reasonType, reason } }),
  getReportedComments: (query: Query) =>
    get<CursorPage<ReportedTarget<CommentRecord>>>('comments/reports', { params: query }),

  // Reactions
  putReaction: (reaction: ReactionRequest) => post<ReactionRecord>('reactions', { data: { ...reaction } }),
  deleteReaction: (reaction: ReactionRequest) => remove('reactions', { data: { ...reaction } }),
  getReactionDetail: (options: Query) =>
    get('reactions', {
      params: {
        reactionName: options.reactionName,
        targetId: options.targetId,
        target: options.target,
        order: options.order || 'DESC',
        limit: options.limit || 20,
        after: options.after,
      },
    }),

  // Tags
  getTags: (query: Query) => get<OffsetList<TagRecord>>('tags', { params: query }),
  searchTagsInAudiences: (query: Query) => get<OffsetList<TagRecord>>('tags', { params: query }),
  searchTags: (query: Query) => get<{ list?: string[] }>('tags/search', { params: query }),
  addTag: (body: { groupId: string; name: string }) => post<TagRecord>('tags', { data: body }),
  editTag: ({ id, name }: { id: string; name: string }) =>
    put<TagRecord>(`tags/${segment(id)}`, { data: { name } }),
  deleteTag: (tagId: string) => remove(`tags/${segment(tagId)}`),

  // Quizzes
  generateQuiz: (body: object) => post<QuizRecord>('quizzes', { data: body, timeout: 300_000 }),
  regenerateQuiz: (quizId: string, body?: object) =>
    put<QuizRecord>(`quizzes/${segment(quizId)}/generate`, { data: body, timeout: 300_000 }),
  editQuiz: (quizId: string, body: object) => put<QuizRecord>(`quizzes/${segment(quizId)}`, { data: body }),
  getQuizzesContent: (options: Query = {}) =>
    get<CursorPage<ContentRecord>>('quizzes', {
      params: {
        limit: options.limit || DEFAULT_LIMIT,
        after: options.endCursor,
        status: options.status,
        type: options.type,
      },
    }),
  getQuizDetail: (quizId: string) => get<QuizRecord>(`quizzes/${segment(quizId)}`),
  deleteQuiz: (quizId: string) => remove(`quizzes/${segment(quizId)}`),
  getQuizSummary: (contentId: string) => get<QuizSummaryRecord>(`quizzes/${segment(contentId)}/summary`),
  getUsersParticipants: (contentId: string, options: Query = {}) =>
    get<CursorPage<ScoreboardEntryRecord>>(`quizzes/${segment(contentId)}/participants`, {
      params: { limit: options.limit || DEFAULT_LIMIT, after: options.endCursor },
    }),
  createQuestionQuiz: (quizId: string, body: QuizQuestionRecord) =>
    post<QuizQuestionRecord>(`quizzes/${segment(quizId)}/questions`, { data: body }),
  editQuestionQuiz: (quizId: string, { id, ...question }: QuizQuestionRecord & { id: string }) =>
    put<QuizQuestionRecord>(`quizzes/${segment(quizId)}/questions/${segment(id)}`, { data: question }),
  deleteQuestionQuiz: (quizId: string, questionId: string) =>
    remove(`quizzes/${segment(quizId)}/questions/${segment(questionId)}`),
  /** Answers with the id of the try. */
  startQuiz: (quizId: string) => post<string>(`quiz-participant/${segment(quizId)}/start`),
  getQuizParticipant: (participantId: string) =>
    get<QuizParticipantRecord>(`quiz-participant/${segment(participantId)}`),
  updateAnwsers: (
    participantId: string,
    { isFinished, answers }: { isFinished?: boolean; answers: QuizUserAnswerRecord[] },
  ) =>
    put(`quiz-participant/${segment(participantId)}/answers`, {
      data: { isFinished: isFinished || false, answers },
    }),

  // Publishing for search engines
  publishSEO: (contentId: string, body: SeoContentBody) =>
    post<{ slug?: string }>(`seo-contents/${segment(contentId)}`, { data: body }),
  updateSEO: (contentId: string, body: SeoContentBody) =>
    put<{ slug?: string }>(`seo-contents/${segment(contentId)}`, { data: body }),
  unpublishSEO: (contentId: string) => patch(`seo-contents/${segment(contentId)}/unpublish`),
  getSEOContent: (contentId: string) => get<Partial<SeoContentBody>>(`seo-contents/${segment(contentId)}`),

  // Donations
  toggleDonation: (contentId: string, enable: boolean) =>
    put(`contents/${segment(contentId)}/donation`, { data: { enable } }),
  getWalletByContentId: (contentId: string) => get(`contents/${segment(contentId)}/donation/creator`),
  getDonationContentHistory: (contentId: string, options: Query = {}) =>
    get(`contents/${segment(contentId)}/donation/history`, {
      params: { after: options.after, limit: options.limit },
    }),

  // Giphy proxy
  getGiphyAPIKey: (query?: Query) => get<string>('authorization/giphy-key', { params: query }),
  getGiphyTrending: (query?: Query) => get<GifRecord[]>('giphy/trending', { params: query }),
  getSearchGiphy: (query: Query) => get<GifRecord[]>('giphy/search', { params: query }),
};
