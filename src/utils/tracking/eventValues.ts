// What the properties of events may say.

/** Action of CONTENT_READ. */
export const TrackingEventContentReadAction = {
  BODY: 'body',
  SEE_MORE: 'see_more',
  CONTENT_HEADER: 'content_header',
  COMMENT: 'comment',
  SERIES_ITEM: 'series_item',
  NOTIFICATION: 'notification',
  PIN: 'pin',
} as const;

/** How an invitation was addressed. */
export const TrackingEventInvitationSentType = {
  EMAIL: 'email',
  FULL_NAME: 'full name',
} as const;

/** Role assigned. */
export const TrackingEventRole = {
  GROUP_ADMIN: 'group admin',
  COM_ADMIN: 'com admin',
  COM_OWNER: 'com owner',
  MEMBER: 'member',
} as const;

/** Membership policy. */
export const TrackingEventMembershipPolicySetting = {
  ANYONE: 'anyone',
  INVITED_PEOPLE: 'invited people',
} as const;

/** Group image kind. */
export const TrackingEventGroupProfileUploadedType = {
  COVER: 'cover',
  AVATAR: 'avatar',
} as const;

/** Location (also a position) of an action. */
export const TrackingEventLocation = {
  EMPTY: '',
  YOUR_COMMUNITIES: 'your communites',
  DISCOVER_COMMUNITIES: 'discover communities',
  DISCOVER_GROUPS: 'discover groups',
  YOUR_GROUPS: 'your groups',
  GROUP_STRUCTURE: 'group structure',
  GROUP_LIST: 'group list',
  MODERATION_TOOL: 'moderation tool',
  COMMUNITY_PROFILE: 'community profile',
  GROUP_PROFILE: 'group profile',
  PIN: 'pin',
  MANAGED_GROUPS: 'managed groups',
  MANAGED_COMMUNITIES: 'managed communities',
  NEWFEEDS: 'newfeeds',
  COMMUNITIES_MENU: 'communities menu',
  YOUR_ALL_GROUPS: 'your all groups',
  COMMUNITIES: 'communities',
  ONBOARDING: 'onboarding',
  DISCOVER: 'discover',
  SEARCH_RESULT: 'search result',
  NOTIFICATION: 'notification',
  USER_PROFILE: 'user profile',
  NEWSFEED: 'newsfeed',
  TIMELINE: 'timeline',
  DETAIL: 'detail',
} as const;

/** Where a sign-up came from. */
export const TrackingEventSignUpSource = {
  REF_LINK: 'Com Ref-link',
  PUBLIC: 'Public',
  GOOGLE: 'Google',
  APPLE: 'Apple',
  FACEBOOK: 'Facebook',
  USER_REF_LINK: 'User Ref-link',
  INVITED_EMAIL: 'Invited Email',
  CONTENT_DETAIL: 'Content detail',
} as const;

/** Where the referral link was copied. */
export const TrackingEventCopiedPersonalRefLink = {
  ICON: 'icon',
  MISSION: 'mission',
} as const;

/** Wallet screen. */
export const TrackingEventWalletType = {
  ACTIVATION: 'Wallet Activation',
  MY_WALLET: 'My Wallet',
} as const;

/** Wallet tab. */
export const TrackingEventWalletTabType = {
  TOKENS: 'Tokens',
  NFTs: 'NFTs',
  HISTORY: 'History',
} as const;

/** Receive method. */
export const TrackingEventWalletReceiveMethod = {
  COPY_QR: 'Copy QR',
  DOWNLOAD_QR: 'Download',
  COPY_ADDRESS: 'Copy Address',
} as const;

/** Where an NFT was opened. */
export const TrackingEventViewNFTType = {
  NFT_TAB: 'nft_tab',
  NFT_VIEW_LIST: 'nft_viewlist',
} as const;

/** How the recovery key was kept. */
export const TrackingEventRecoveryKeyStore = {
  DOWNLOAD: 'download',
  COPY: 'copy',
} as const;

/** Where the recovery key was shown. */
export const TrackingEventRecoveryKeySource = {
  ACTIVATION: 'activation',
  SETTING: 'setting',
} as const;

/** Pin state. */
export const TrackingEventCommunityPinnedUnpinnedState = {
  PINNED: 'pinned',
  UNPINNED: 'unpinned',
} as const;

/** Join state of a discovered group. */
export const TrackingEventDiscoverGroupsClickedStatus = {
  JOINED: 'joined',
  NOT_JOINED: 'not joined',
} as const;

/** Location of a quiz retry. */
export const TrackingEventQuizRetryLocationProperty = {
  ContentItem: 'content_item',
  ContentDetail: 'content_detail',
  QuizResults: 'quiz_results',
} as const;

/** Entry point of the airdrop campaign. */
export const AirdropCampaignClickedPosition = {
  HEADER_BUTTON: 'airdrop.header.button',
  BANNER_WEB: 'airdrop.banner.web',
  FLOATING_BUTTON: 'airdrop.floating.button',
  BANNER_APP: 'airdrop.banner.app',
} as const;
