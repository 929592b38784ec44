import { type DeepLinkMatch, type DeepLinkType, DeepLinkTypes } from './deepLinkTypes';
import {
  articleRouteNames,
  fallbackRouteNames,
  groupRouteNames,
  menuRouteNames,
  notificationRouteNames,
  postRouteNames,
  quizRouteNames,
  seriesRouteNames,
  tabRouteNames,
} from './routeNames';
import type { Destination, RouteName } from './routeParams';

type LinkTarget = Destination & {
  /** Kept until somebody has signed in. Others open whatever the session, if their route is there. */
  needsSignIn?: boolean;
  /** Opens the screen anew, also above another one of its kind. */
  isPushed?: boolean;
};

type Params = NonNullable<DeepLinkMatch['params']>;

/** A link's query may hold anything, an id too: the one in the path is the one that counts. */
const taken = (params: Params = {}, ...names: string[]) =>
  Object.fromEntries(names.filter((name) => name in params).map((name) => [name, params[name]]));

/** The parameters of these names that a link turns on. In an address everything is text. */
const turnedOn = (params: Params, ...names: string[]) =>
  Object.fromEntries(names.filter((name) => String(params[name]) === 'true').map((name) => [name, true]));

const needsSignIn = true;
const page = (name: RouteName) => (): LinkTarget => ({ name }) as LinkTarget;

const targets: { [Type in DeepLinkType]?: (match: DeepLinkMatch, params: Params) => LinkTarget } = {
  [DeepLinkTypes.POST_DETAIL]: ({ postId }, params) => ({
    name: postRouteNames.postDetail,
    params: {
      ...taken(params, 'commentId', 'notiId'),
      ...turnedOn(params, 'focusComment', 'scrollToBottom'),
      post_id: postId,
    },
    needsSignIn,
  }),
  [DeepLinkTypes.ARTICLE_DETAIL]: ({ articleId, commentId = '', focusComment }) => ({
    name: articleRouteNames.articleDetail,
    params: { articleId, commentId, focusComment },
    needsSignIn,
  }),
  [DeepLinkTypes.COMMENT_DETAIL]: ({ postId }, params) => ({
    name: postRouteNames.commentDetail,
    params: { ...taken(params, 'commentId', 'parentId', 'target', 'notiId'), postId },
    needsSignIn,
  }),
  [DeepLinkTypes.COMMUNTY_DETAIL]: (_, params) => ({
    name: groupRouteNames.communityDetail,
    params: taken(params, 'communityId', 'queryTimeline'),
    needsSignIn,
    isPushed: true,
  }),
  [DeepLinkTypes.GROUP_DETAIL]: (_, params) => ({
    name: groupRouteNames.groupDetail,
    params: taken(params, 'groupId', 'communityId', 'queryTimeline'),
    needsSignIn,
    isPushed: true,
  }),
  [DeepLinkTypes.SERIES_DETAIL]: ({ seriesId }) => ({
    name: seriesRouteNames.seriesDetail,
    params: { seriesId },
    needsSignIn,
  }),
  [DeepLinkTypes.USER_PROFILE]: (_, { userId }) => ({
    name: postRouteNames.userProfile,
    params: { userId, params: { type: 'username' } },
    needsSignIn,
  }),
  [DeepLinkTypes.USER_BLOCKING]: () => ({ name: menuRouteNames.blocking, needsSignIn }),
  [DeepLinkTypes.MEMBERSHIP_POLICY_SETTINGS]: (_, params) => ({
    name: groupRouteNames.membershipPolicySettings,
    params,
    needsSignIn,
  }),
  [DeepLinkTypes.NEWSFEED]: page(tabRouteNames.home),
  [DeepLinkTypes.NOTIFICATION_SETTINGS]: page(notificationRouteNames.notiSettings),
  [DeepLinkTypes.NOTIFICATION_ADVANCED_SETTINGS]: page(notificationRouteNames.advancedSettings),
  [DeepLinkTypes.PRIVACY]: page(menuRouteNames.privacyCenter),
  [DeepLinkTypes.NOTI_MAINTENANCE]: (_, maintenanceInfo) => ({
    name: notificationRouteNames.notiMaintenancePage,
    params: { maintenanceInfo },
  }),
  [DeepLinkTypes.NOTI_CHANGE_LOGS]: (_, params) => ({
    name: notificationRouteNames.notiChangeLogsPage,
    params: { params },
  }),
  [DeepLinkTypes.COMMUNITY_MEMBERS]: (_, { communityId, targetIndex = 0 }) => ({
    name: groupRouteNames.communityMembers,
    params: { communityId, targetIndex },
  }),
  [DeepLinkTypes.GROUP_MEMBERS]: (_, { communityId, groupId, targetIndex = 0 }) => ({
    name: groupRouteNames.groupMembers,
    params: { communityId, targetIndex, groupId },
  }),
  [DeepLinkTypes.PREVIEW_DRAFT_QUIZ_NOTIFICATION]: (_, params) => ({
    name: quizRouteNames.previewDraftQuizNotification,
    params: taken(params, 'contentId', 'contentType', 'quizId'),
  }),
  [DeepLinkTypes.NOTIFICATION_SHOW_GROUP_INVITATION]: (_, notificationData) => ({
    name: notificationRouteNames.notification,
    params: { notificationData },
  }),
  [DeepLinkTypes.NOTIFICATION_SHOW_REPORT_CONTENT]: (_, notificationData) => ({
    name: notificationRouteNames.notification,
    params: { notificationData },
  }),
  [DeepLinkTypes.COMMENT_REPORTED_DETAIL]: (_, params) => ({
    name: postRouteNames.commentDetail,
    params: { ...taken(params, 'postId', 'commentId', 'parentId', 'target', 'notiId'), isReported: true },
  }),
  [DeepLinkTypes.PREVIEW_REPORTED_MESSAGE]: (_, params) => ({
    name: menuRouteNames.reportedMessageDetail,
    params: taken(params, 'messageId', 'reportId'),
  }),
  [DeepLinkTypes.UNSUPPORT_FEATURE]: page(fallbackRouteNames.unsupportFeature),
  // The list that is open is loaded anew when its page gets other parameters, be they none.
  [DeepLinkTypes.USER_INVITATIONS]: () => ({ name: menuRouteNames.userInvitations, params: {} }),
  [DeepLinkTypes.USER_REWARDS]: page(menuRouteNames.userReward),
  [DeepLinkTypes.USER_BADGE_COLLECTION]: page(menuRouteNames.userBadgeCollection),
  [DeepLinkTypes.USER_LINK_NFT]: page(menuRouteNames.userLinkNFT),
};

/** The screen that a link opens, if opening one is all that it takes. */
export const targetOf = (match: DeepLinkMatch): LinkTarget | undefined =>
  targets[match.type]?.(match, match.params ?? {});
