import { SIGN_UP_COMPONENTS } from '../config/authConstants';
import { GroupPrivacyType } from '../config/groupPrivacy';
import {
  type authRouteNames,
  ITypeGroup,
  type MainStackRouteName,
  type walletRouteNames,
} from './routeNames';
import type { RouteParams } from './routeParams';

// Anyone can write an address, and an old one can hold what a screen no longer knows.

type Check<Value> = (value: unknown) => value is Value;
type Fields<Value> = { [Name in keyof Value]?: Check<Value[Name]> };

const anyText = (value: unknown): value is string => typeof value === 'string';
const text = (value: unknown): value is string => anyText(value) && value !== '';
const flag = (value: unknown): value is boolean => typeof value === 'boolean';
const number = (value: unknown): value is number => typeof value === 'number';
const oneOf =
  <Value>(...values: Value[]): Check<Value> =>
  (value): value is Value =>
    values.includes(value as Value);
const maybe =
  <Value>(check: Check<Value>): Check<Value | undefined> =>
  (value): value is Value | undefined =>
    value === undefined || check(value);
/** A record that has at least these fields. */
const record =
  <Value extends object>(fields: Fields<Value> = {}): Check<Value> =>
  (value): value is Value =>
    typeof value === 'object' &&
    value !== null &&
    Object.entries<Check<unknown> | undefined>(fields).every(
      ([name, check]) => !check || check((value as Record<string, unknown>)[name]),
    );
const list =
  <Value>(check: Check<Value>): Check<Value[]> =>
  (value): value is Value[] =>
    Array.isArray(value) && value.every(check);

type ValueOf<Table> = Table[keyof Table];
/** Nothing about money opens from an address. */
type Opened =
  | Exclude<MainStackRouteName, ValueOf<typeof walletRouteNames>>
  | ValueOf<Pick<typeof authRouteNames, 'signIn' | 'signUp' | 'forgotPassword'>>;
type Given<Name extends keyof RouteParams> = NonNullable<RouteParams[Name]>;
type HasNone<Name extends keyof RouteParams> = [Given<Name>] extends [never]
  ? true
  : [keyof Given<Name>] extends [never]
    ? true
    : false;
type Checks = {
  [Name in Opened as HasNone<Name> extends true ? never : Name]: {
    [Param in keyof Given<Name>]-?: Check<Given<Name>[Param]>;
  };
};

/** May be empty. */
const maybeText = maybe(anyText);
const on = maybe(flag);
const place = maybe(oneOf(...Object.values(ITypeGroup)));
const ofArticle = { articleId: text };
const ofContent = { contentId: text };
const ofQuiz = { quizId: text };
const ofSearch = { searchScreenKey: text };
const named = record({ id: text, name: text });

/** Every parameter that a screen reads. */
const checks: Checks = {
  'sign-in': {
    invitedEmail: maybeText,
    inviteEmailCode: maybeText,
    confirmationCode: maybeText,
    redirectTo: maybeText,
    username: maybeText,
  },
  'sign-up': {
    invitedEmail: maybeText,
    inviteEmailCode: maybeText,
    type: maybeText,
    screenState: maybe(oneOf(...Object.values(SIGN_UP_COMPONENTS))),
  },
  'forgot-password': { data: maybe(record({ email: maybeText, code: maybeText })) },
  'confirm-user': {
    params: maybe(record({ confirmationCode: maybeText, redirectTo: maybeText, username: maybeText })),
  },
  'not-found': { userId: maybeText },

  'discover-groups': { communityId: text },
  'your-groups': { communityId: text },
  'accept-invite-by-link': { refCode: maybeText, data: maybe(record()) },
  'community-detail': {
    communityId: maybeText,
    isShowReferralLink: on,
    isFetchNFT: on,
    queryTimeline: maybe(record()),
  },
  'group-detail': { groupId: maybeText, communityId: maybeText, queryTimeline: maybe(record()) },
  'community-members': { communityId: maybeText, targetIndex: maybe(number), flagToRerender: maybe(number) },
  'group-members': {
    groupId: maybeText,
    communityId: maybeText,
    targetIndex: maybe(number),
    flagToRerender: maybe(number),
  },
  'report-community': { communityId: text },
  'group-about': { groupId: maybeText, communityId: maybeText, type: place },
  'group-admin': { groupId: maybeText, communityId: maybeText, typeGroup: place },
  'general-info': { groupId: maybeText, communityId: maybeText, typeGroup: place },
  'membership-policy-settings': { groupId: maybeText, communityId: maybeText, type: place },
  'create-inner-group': {
    groupId: maybeText,
    communityId: maybeText,
    type: place,
    privacy: maybe(oneOf(...Object.values(GroupPrivacyType))),
  },
  'group-history': { groupId: maybeText, type: place },
  'scheduled-contents-admin': { groupId: text },

  'article-detail': {
    articleId: maybeText,
    commentId: maybeText,
    focusComment: on,
    scrollToBottom: on,
    notiId: maybeText,
  },
  'create-article': { articleId: maybeText, isFromDraftScreen: on },
  'create-article-content': ofArticle,
  'create-article-title': ofArticle,
  'create-article-summary': ofArticle,
  'create-article-category': ofArticle,
  'create-article-cover': ofArticle,
  'create-article-audience': ofArticle,
  'create-article-series': ofArticle,
  'create-article-tags': ofArticle,
  'create-post': {
    postId: maybeText,
    draftPostId: maybeText,
    replaceWithDetail: on,
    createAsGroupId: maybeText,
    communityId: maybeText,
  },
  'post-select-audience': { isFirstStep: on, createFromGroupId: maybeText, initAudience: maybe(record()) },
  'post-detail': {
    post_id: maybeText,
    commentId: maybeText,
    focus_comment: on,
    focusComment: on,
    scroll_to_bottom: on,
    scrollToBottom: on,
    notiId: maybeText,
  },
  'comment-detail': {
    postId: maybeText,
    commentId: maybeText,
    parentId: maybeText,
    replyItem: maybe(record({ id: text, actor: record() })),
    target: maybeText,
    notiId: maybeText,
    isReported: on,
  },
  'edit-comment': { commentId: text, groupIds: maybeText },
  'pin-content': { postId: text },
  'reordered-pin-content': { groupId: text },
  'select-group-hide-content': ofContent,
  'seo-content': ofContent,
  'publish-seo-success': { slug: maybeText, contentId: text },
  'series-detail': { seriesId: maybeText },
  'create-series': { seriesId: maybeText, isFromDetail: on, createAsGroupId: maybeText },
  'series-select-audience': {
    isFirstStep: on,
    isEditAudience: on,
    initAudienceGroups: maybe(list(record({ id: text }))),
  },
  'reorder-items': { seriesId: text },
  'topic-detail': { topicId: text },
  tags: { type: oneOf(...Object.values(ITypeGroup)), id: maybeText, groupId: maybeText },
  'tag-detail': { tagData: named, communityId: maybeText },
  'edit-tag': { tag: named },
  'your-content-management': { type: maybe(oneOf('DRAFT', 'SCHEDULED', 'PUBLISHED', 'HIDDEN')) },
  'hidden-content': { type: oneOf('COMMENT', 'MESSAGE') },
  'reported-message-detail': { messageId: maybeText, reportId: maybeText },

  'entry-quiz': { postId: text },
  'compose-quiz': ofQuiz,
  'compose-question': { quizId: text, questionIndex: maybe(number) },
  'publish-quiz': ofQuiz,
  'take-quiz': { ...ofQuiz, ...ofContent },
  'take-quiz-review': { ...ofQuiz, ...ofContent, participantId: text },
  'take-quiz-result': { ...ofQuiz, ...ofContent, participantId: text },
  'preview-draft-quiz-notification': { contentId: text, contentType: maybeText, quizId: maybeText },
  'your-quiz': { type: oneOf('DRAFT', 'PUBLISHED') },
  'score-board': ofContent,

  'search-main': { tag: maybe(record({ name: text })), group: maybe(record({ id: text })) },
  'search-filter-main': ofSearch,
  'search-filter-group': ofSearch,
  'search-filter-tags': ofSearch,
  'search-filter-topics': ofSearch,
  'search-filter-users': ofSearch,

  notification: { notificationData: maybe(record()) },
  'noti-maintenance-page': { maintenanceInfo: maybe(record()) },
  'noti-change-logs-page': { params: maybe(record()) },
  'noti-setting-detail': { name: text },
  'advanced-settings-detail': { name: text, groupId: maybeText, communityId: maybeText },
  'user-profile': { userId: maybeText, params: maybe(record()) },
  'user-link-nft': { isFetchNFT: on },
  'report-user': { userId: maybeText, fullname: maybeText, username: maybeText },
  blocking: { popScreen: maybe(number) },
  'review-login-session': {
    item: maybe(record({ refreshTokenId: text })),
    name: maybeText,
    platform: maybeText,
    isCurrentSession: on,
  },
};

/** Whether the route's screen can be opened with what an address says. */
export const fitsRoute = (name: string, params: Record<string, unknown>) =>
  Object.entries<Check<unknown>>(Object.hasOwn(checks, name) ? checks[name as keyof Checks] : {}).every(
    ([param, check]) => check(params[param] ?? undefined), // services also send null for what is missing
  );
