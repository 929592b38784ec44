/** The kinds of link that open something in the app. */
export const DeepLinkTypes = {
  POST_DETAIL: 'post-detail',
  COMMENT_DETAIL: 'comment-detail',
  COMMUNTY_DETAIL: 'community-detail',
  GROUP_DETAIL: 'group-detail',
  SERIES_DETAIL: 'series-detail',
  ARTICLE_DETAIL: 'article-detail',
  LOGIN: 'login',
  CONFIRM_USER: 'confirm_user',
  REFERRAL: 'referral',
  USER_PROFILE: 'user_profile',
  APP: 'APP',
  DISCOVER_COMMUNITIES: 'discover-communities',
  RESET_PASSOWRD: 'reset-password',
  NOTIFICATION_SETTINGS: 'notification-settings',
  USER_BLOCKING: 'user-blocking',
  NOTI_MAINTENANCE: 'noti-notintenance',
  NOTI_CHANGE_LOGS: 'noti-change-logs',
  NOTIFICATION_ADVANCED_SETTINGS: 'notification-advanced-settings',
  PRIVACY: 'settings-privacy',
  COMMUNITY_MEMBERS: 'community-members',
  GROUP_MEMBERS: 'group-members',
  UNSUPPORT_FEATURE: 'unsupport-feature',
  PREVIEW_DRAFT_QUIZ_NOTIFICATION: 'preview-draft-quiz-notification',
  NOTIFICATION_SHOW_GROUP_INVITATION: 'notification-show-group-invitation',
  COMMENT_REPORTED_DETAIL: 'comment-reported-detail',
  PREVIEW_REPORTED_MESSAGE: 'preview-reported-message',
  NOTIFICATION_SHOW_REPORT_CONTENT: 'notification-show-report-content',
  COMPLETE_BASIC_INFO: 'complete-basic-info',
  SIGN_UP: 'sign-up',
  SETTINGS_SECURITY: 'settings-security',
  INVITED_EMAIL: 'invited-email',
  WALLET_DETAIL: 'wallet-detail',
  MEMBERSHIP_POLICY_SETTINGS: 'membership-policy-settings',
  NEWSFEED: 'newsfeed',
  USER_INVITATIONS: 'user-invitatiions',
  USER_REWARDS: 'user-reward',
  USER_BADGE_COLLECTION: 'user-badge-collection',
  USER_LINK_NFT: 'user-link-nft',
} as const;
export type DeepLinkType = (typeof DeepLinkTypes)[keyof typeof DeepLinkTypes];

export interface DeepLinkMatch {
  type: DeepLinkType;
  postId?: string;
  articleId?: string;
  seriesId?: string;
  commentId?: string;
  focusComment?: boolean;
  referralCode?: string;
  invitedType?: string;
  inviteCode?: string;
  /** Whatever the link's query holds: the screens check what they read. */
  params?: Record<string, any>; // oxlint-disable-line typescript/no-explicit-any
}
