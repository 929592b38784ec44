// The names of all routes. They are also sent as `screen_name`, so odd spellings stay.

/** Communities and groups. */
export const groupRouteNames = {
  communities: 'communities',
  communityDetail: 'community-detail',
  discoverGroups: 'discover-groups',
  communityMembers: 'community-members',
  createCommunity: 'create-community',
  reportCommunity: 'report-community',
  groupDetail: 'group-detail',
  groupAbout: 'group-about',
  groupMembers: 'group-members',
  groupFiles: 'group-files',
  groupAdmin: 'group-admin',
  generalInfo: 'general-info',
  membershipPolicySettings: 'membership-policy-settings',
  createInnerGroup: 'create-inner-group',
  linkInvalid: 'link-invalid',
  acceptInviteByLink: 'accept-invite-by-link',
  groupHistory: 'group-history',
  yourGroups: 'your-groups',
  scheduledContentsAdmin: 'scheduled-contents-admin',
} as const;

/** Posts, comments, profiles, pinning and search-engine settings. */
export const postRouteNames = {
  postDetail: 'post-detail',
  createPost: 'create-post',
  editComment: 'edit-comment',
  postSelectAudience: 'post-select-audience',
  userProfile: 'user-profile',
  createPostTags: 'create-post-tags',
  createPostSeries: 'create-post-series',
  commentDetail: 'comment-detail',
  pinContent: 'pin-content',
  reorderedPinContent: 'reordered-pin-content',
  selectGroupHideContent: 'select-group-hide-content',
  selectReasonHideContent: 'select-reason-hide-content',
  seoContent: 'seo-content',
  publishSEOSuccess: 'publish-seo-success',
} as const;

/** Menu, settings and profile pages. */
export const menuRouteNames = {
  settings: 'menu',
  componentCollection: 'component-collection',
  accountSettings: 'account-settings',
  securityLogin: 'security-and-login',
  changePassword: 'change-password',
  editBasicInfo: 'edit-basic-info',
  editContact: 'edit-contact',
  addWork: 'add-work',
  yourContentManagement: 'your-content-management',
  blocking: 'blocking',
  privacyCenter: 'privacy-center',
  reportedMessageDetail: 'reported-message-detail',
  loginLogs: 'login-logs',
  deviceManagement: 'device-management',
  reviewLoginSession: 'review-login-session',
  twoFactorAuthen: 'two-factor-authen',
  createProfile: 'create-profile',
  verifyProfile: 'verify-profile',
  languageSetting: 'language-setting',
  hiddenContent: 'hidden-content',
  userAbout: 'user-about',
  reportUser: 'report-user',
  userInvitations: 'user-invitatiions',
  userLinkNFT: 'user-link-nft',
  userReward: 'user-reward',
  userBadgeCollection: 'user-badge-collection',
} as const;

/** Notification centre and its settings. */
export const notificationRouteNames = {
  notification: 'notification',
  notSelectNotification: 'not-select-notification',
  notiMaintenancePage: 'noti-maintenance-page',
  notiChangeLogsPage: 'noti-change-logs-page',
  notiSettings: 'noti-settings',
  notiSettingDetail: 'noti-setting-detail',
  advancedSettings: 'advanced-settings',
  advancedSettingsDetail: 'advanced-settings-detail',
} as const;

/** Where the app cannot show what was asked for; also in the stack of sign-in. */
export const fallbackRouteNames = {
  notFound: 'not-found',
  unsupportFeature: 'unsupport-feature',
} as const;

export const articleRouteNames = {
  articleDetail: 'article-detail',
  createArticle: 'create-article',
  createArticleContent: 'create-article-content',
  createArticleTitle: 'create-article-title',
  createArticleSummary: 'create-article-summary',
  createArticleCategory: 'create-article-category',
  createArticleCover: 'create-article-cover',
  createArticleAudience: 'create-article-audience',
  createArticleSeries: 'create-article-series',
  createArticleTags: 'create-article-tags',
} as const;

export const seriesRouteNames = {
  seriesDetail: 'series-detail',
  createSeries: 'create-series',
  seriesSelectAudience: 'series-select-audience',
  reorderItems: 'reorder-items',
} as const;

export const topicRouteNames = {
  topicDetail: 'topic-detail',
} as const;

export const tagRouteNames = {
  tags: 'tags',
  tagDetail: 'tag-detail',
  editTag: 'edit-tag',
} as const;

export const quizRouteNames = {
  entryQuiz: 'entry-quiz',
  composeQuiz: 'compose-quiz',
  composeQuestion: 'compose-question',
  publishQuiz: 'publish-quiz',
  takeQuiz: 'take-quiz',
  takeQuizReview: 'take-quiz-review',
  takeQuizResult: 'take-quiz-result',
  previewDraftQuizNotification: 'preview-draft-quiz-notification',
  yourQuiz: 'your-quiz',
  scoreboard: 'score-board',
} as const;

export const searchRouteNames = {
  searchMain: 'search-main',
  searchFilterMain: 'search-filter-main',
  searchFilterGroup: 'search-filter-group',
  searchFilterTags: 'search-filter-tags',
  searchFilterTopics: 'search-filter-topics',
  searchFilterUsers: 'search-filter-users',
} as const;

export const walletRouteNames = {
  activateWallet: 'activate-wallet',
  resultActivateWallet: 'result-activate-wallet',
  walletPortfolio: 'wallet-portfolio',
  sendToken: 'send-token',
  confirmTransaction: 'confirm-transaction',
  resultTransaction: 'result-transaction',
  walletSettings: 'wallet-settings',
  security: 'security',
  changeWalletPassword: 'change-wallet-password',
  revealRecoveryKey: 'reveal-recovery-key',
  receiveToken: 'receive-token',
  claim: 'claim',
  allNFTs: 'all-nfts',
  nftDetail: 'nft-detail',
  loginWithRecoveryKey: 'login-with-recovery-key',
  sendNFT: 'send-nft',
  confirmTransactionNFT: 'confirm-transaction-nft',
  resultTransactionNFT: 'result-transaction-nft',
  redeemTokenWelcome: 'redeem-token-welcome',
  redeemTokenSelectWallets: 'redeem-token-select-wallets',
  redeemTokenFillWallet: 'redeem-token-fill-wallet',
  redeemTokenPreviewInfo: 'redeem-token-preview-info',
  redeemTokenMain: 'redeem-token-main',
  connectMetamask: 'connect-metamask',
  confirmRedeemInfo: 'confirm-redeem-info',
  confirmRedeemToken: 'confirm-redeem-token',
  scanQrCode: 'scan-qr-code',
  forgotWalletPassword: 'forgot-wallet-password',
  resetWalletPassword: 'reset-wallet-password',
  swapTokenMain: 'swap-token-main',
  swapTokenReview: 'swap-token-review',
  swapTokenResult: 'swap-token-result',
  swapTokenSettings: 'swap-token-settings',
  donateWithMessage: 'donate-with-message',
  confirmTransactionDonate: 'confirm-transaction-donate',
  resultTransactionDonate: 'result-transaction-donate',
  luckyWheelWebview: 'lucky-wheel-webview',
} as const;

/** The main stack's routes, in the order in which it registers them. */
export const mainStackRouteNames = {
  ...groupRouteNames,
  ...postRouteNames,
  ...menuRouteNames,
  ...notificationRouteNames,
  ...fallbackRouteNames,
  ...articleRouteNames,
  ...seriesRouteNames,
  ...topicRouteNames,
  ...tagRouteNames,
  ...quizRouteNames,
  ...searchRouteNames,
  ...walletRouteNames,
  confirmUser: 'confirm-user',
} as const;

/** The main stack's first route, which holds the bottom tabs. */
export const tabsRouteName = 'main';

export const tabRouteNames = {
  home: 'home',
  communities: 'communities',
  createContentButton: 'createContentButton',
  notification: 'notification',
  menus: 'menus',
} as const;

export type MainStackRouteName = (typeof mainStackRouteNames)[keyof typeof mainStackRouteNames];

/** Tabs of the member screens, as links and the screens know them. */
export const MEMBER_TAB_TYPES = {
  MEMBER_LIST: 'member-list',
  MEMBER_REQUESTS: 'member-requests',
  INVITED_PEOPLE: 'invited-people',
} as const;

export const ADMIN_TAB_TYPES = { MEMBERSHIP_POLICY_SETTINGS: 'membership-policy-settings' } as const;

/** Pages of a profile. */
export const USER_TABS_TYPES = {
  USER_ABOUT: 'user-about',
  LINK_NFT: 'link-nft',
  USER_BADGE_COLLECTION: 'badge-collection',
  USER_INVITATIONS: 'invitations',
  USER_REWARDS: 'reward',
} as const;

/** Which of the two a shared screen or operation works for. */
export const ITypeGroup = { GROUP: 'group', COMMUNITY: 'community' } as const;
export type ITypeGroup = (typeof ITypeGroup)[keyof typeof ITypeGroup];

/** The routes of the signed-out part of the app. */
export const authRouteNames = {
  signIn: 'sign-in',
  signUp: 'sign-up',
  forgotPassword: 'forgot-password',
  confirmUser: 'confirm-user',
  singInWithInvitedEmail: 'sign-in-with-invited-email', // a panel of the sign-in screen, not a screen
  ...fallbackRouteNames,
} as const;
