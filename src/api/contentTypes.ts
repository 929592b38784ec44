import type { GroupPrivacyType } from '../config/groupPrivacy';

export const PostType = { POST: 'POST', ARTICLE: 'ARTICLE', SERIES: 'SERIES' } as const;
export type PostType = keyof typeof PostType;

/** As whom a content is published. */
export const PostScope = { MEMBER: 'MEMBER', GROUP_ADMIN: 'GROUP_ADMIN' } as const;
export type PostScope = keyof typeof PostScope;

/** What a reaction, a share link or a list of reactions points at. */
export const TargetType = {
  POST: 'POST',
  ARTICLE: 'ARTICLE',
  SERIES: 'SERIES',
  COMMENT: 'COMMENT',
  COMMENT_ARTICLE: 'COMMENT.ARTICLE',
  COMMENT_POST: 'COMMENT.POST',
  QUIZ: 'QUIZ',
} as const;
export type TargetType = (typeof TargetType)[keyof typeof TargetType];

export const PostStatus = {
  DRAFT: 'DRAFT',
  /** Held back while its video is processed. */
  PROCESSING: 'PROCESSING',
  PUBLISHED: 'PUBLISHED',
  WAITING_SCHEDULE: 'WAITING_SCHEDULE',
  SCHEDULE_FAILED: 'SCHEDULE_FAILED',
} as const;
export type PostStatus = keyof typeof PostStatus;

export interface UserNft {
  isLinkopNft?: boolean;
  isLinkouNft?: boolean;
}

export interface BadgeRecord {
  id: string;
  name?: string;
  iconUrl?: string;
}

export interface ContentActor {
  id?: string;
  username?: string;
  fullname?: string;
  avatar?: string | null;
  isDeactivated?: boolean;
  isVerified?: boolean;
  showingBadges?: BadgeRecord[];
  userNft?: UserNft;
}

export interface AudienceGroup {
  id: string;
  name?: string;
  icon?: string | null;
  privacy?: GroupPrivacyType;
  communityId?: string;
  /** The root group of a community. */
  isCommunity?: boolean;
  isHidden?: boolean;
  rootGroupId?: string;
  level?: number;
  parents?: string[];
  isLinkedNft?: boolean;
  /** Of an inner group. */
  parentId?: string | null;
  community?: { name?: string };
}

/** A group in which a content stands, and what the member may do with it there. */
export interface AudiencePermit extends AudienceGroup {
  parentId?: string | null;
  canPin?: boolean;
  isPinned?: boolean;
  canHide?: boolean;
  isJoined?: boolean;
}

/** A place or a member that a content is for. Without a type it is a group. */
export interface AudienceEntry extends AudienceGroup {
  type?: 'group' | 'user';
  username?: string;
  fullname?: string;
}

export interface Audience {
  groups?: AudienceGroup[];
  users?: { id?: string; username?: string; fullname?: string }[];
}

/** The users whom a text mentions, by username. */
export type MentionMap = Record<string, ContentActor>;

export interface MediaImage {
  id?: string;
  url: string;
  name?: string;
  /** As its author had called it. */
  originName?: string;
  width?: number;
  height?: number;
}

export interface MediaVideo {
  id?: string;
  url?: string;
  width?: number;
  height?: number;
  /** Missing while the service still processes the video. */
  thumbnails?: MediaImage[];
  duration?: number;
}

export interface MediaFile {
  id?: string;
  url: string;
  name: string;
  size?: number;
  mimeType?: string;
}

interface ContentMedia {
  images?: MediaImage[];
  videos?: MediaVideo[];
  files?: MediaFile[];
}

export interface LinkPreview {
  url: string;
  domain?: string;
  title?: string;
  description?: string;
  image?: string;
}

export interface ContentSetting {
  canComment?: boolean;
  canReact?: boolean;
  canShare?: boolean;
  isImportant?: boolean;
  importantExpiredAt?: string | null;
}

/** What a post is written with: published, edited, saved as a draft or scheduled. */
export interface PostWriteRecord {
  audience: { groupIds: string[]; userIds: string[] };
  content: string;
  media: { images: object[]; videos: object[]; files: object[] };
  mentions: MentionMap;
  linkPreview: LinkPreview | null;
  tags: string[];
  series: string[];
  scheduledAt?: string;
}

/** One reaction of one member. */
export interface ReactionRecord {
  id?: string;
  reactionName: string;
  targetId?: string;
  actor?: { id?: string };
  createdAt?: string;
}

/** As the service sends them: a list of records of one name and its count. */
export type WireReactionCounts = Record<string, number>[];

export interface ReactionRequest {
  reactionName: string;
  target: TargetType;
  targetId: string;
}

export interface QuizReference {
  id: string;
  title?: string | null;
  description?: string | null;
  status?: 'PENDING' | 'DRAFT' | 'PUBLISHED';
  numberOfQuestionsDisplay?: number;
  timeLimit?: number;
  genStatus?: string;
  stats?: { passParticipants?: number; failParticipants?: number } | null;
}

export interface ReportReasonCount {
  reasonType: string;
  total?: number;
}

/** Something of a member's own that others have reported, and why. */
export interface ReportedTarget<Target> {
  target: Target;
  reasonsCount?: ReportReasonCount[];
}

/** What the service lets the member do with a content. */
export type ContentMenuSettings = Partial<
  Record<
    | 'canEdit'
    | 'canEditSetting'
    | 'isSave'
    | 'canCopyLink'
    | 'canViewReactions'
    | 'canViewSeries'
    | 'canPinContent'
    | 'canCreateQuiz'
    | 'canEditQuiz'
    | 'canDeleteQuiz'
    | 'canDelete'
    | 'canReportContent'
    | 'canReportMember'
    | 'canHideContent'
    | 'isEnableNotifications'
    | 'canSendMessage'
    | 'canEditDonation'
    | 'isEnableDonation'
    | 'canCreateSeoContent'
    | 'canEditSeoContent',
    boolean
  >
>;

/** A tag of a community. */
export interface TagRecord {
  id: string;
  name: string;
  /** How many contents carry it. */
  totalUsed?: number;
}

export interface SeriesReference {
  id: string;
  title?: string;
  coverMedia?: MediaImage | null;
}

/** A post, an article or a series. Any field may be missing. */
export interface ContentRecord {
  id: string;
  type?: PostType;
  status?: PostStatus;
  scope?: PostScope;
  actor?: ContentActor;
  audience?: Audience;
  createdAt?: string;
  publishedAt?: string;
  /** Decides which of two records of one content is kept. */
  updatedAt?: string | null;
  scheduledAt?: string | null;
  errorLog?: { code?: string; message?: string; errors?: { groupsName?: string } } | null;

  /** Markdown of a post; the JSON text of an article's node list. */
  content?: string;
  mentions?: MentionMap;
  media?: ContentMedia;
  linkPreview?: LinkPreview | null;
  tags?: { id: string; name: string; slug?: string }[];
  highlight?: string;

  title?: string;
  summary?: string | null;
  titleHighlight?: string;
  summaryHighlight?: string;
  coverMedia?: MediaImage | null;
  wordCount?: number;
  categories?: { id: string; name: string }[];
  /** The contents of a series, in order. */
  items?: Pick<ContentRecord, 'id' | 'type' | 'title' | 'content'>[];
  /** The series that hold this content. */
  series?: SeriesReference[] | null;

  setting?: ContentSetting;
  commentsCount?: number;
  totalUsersSeen?: number;
  reactionsCount?: WireReactionCounts | null;
  ownerReactions?: ReactionRecord[] | null;
  donorsCount?: number;
  reportReasonsCount?: ReportReasonCount[];
  latestComment?: CommentRecord | null;

  markedReadPost?: boolean;
  isHidden?: boolean;
  isEnableDonation?: boolean;
  isPublishedSeo?: boolean;
  slugSeo?: string;
  quiz?: QuizReference | null;
  quizHighestScore?: { quizParticipantId: string; score: number } | null;
  /** The member's try at it that has not ended. */
  quizDoing?: { quizParticipantId: string } | null;

  /** Set on this device only. */
  markedReadSuccess?: boolean;
  reported?: boolean;
  deleted?: boolean;
}

export interface CommentRecord {
  id: string;
  postId?: string;
  parentId?: string | null;
  actor?: ContentActor;
  content?: string;
  mentions?: MentionMap;
  media?: ContentMedia;
  /** A GIF comes as a record, or as these two. */
  giphy?: { id?: string; url?: string } | null;
  giphyId?: string | null;
  giphyUrl?: string | null;
  createdAt?: string;
  updatedAt?: string;
  edited?: boolean;
  totalReply?: number;
  /** Why it was hidden from others. */
  reportReasonsCount?: ReportReasonCount[];
  reactionsCount?: WireReactionCounts | null;
  ownerReactions?: ReactionRecord[] | null;
  child?: CursorPage<CommentRecord>;

  /** Set on this device only. */
  reported?: boolean;
  deleted?: boolean;
}

/** A picture as a comment names it: by the id that its upload was given. */
export interface CommentImage {
  id?: string;
  /** The picture's address. */
  name: string;
  origin_name?: string;
  width?: number;
  height?: number;
}

/** What a member sends as a comment. */
export interface CommentBody {
  content?: string;
  media?: { images?: CommentImage[]; files?: object[]; videos?: object[] };
  giphy?: { id?: string };
  mentions?: MentionMap;
}

/** A GIF to choose. */
export interface GifRecord {
  id: string;
  url: string;
  title?: string;
  images?: { fixedWidth?: { url: string; width: number; height: number } };
}

/** How the public web site and search engines show a content. */
export interface SeoContentBody {
  title: string;
  description: string;
  metadata: { images?: MediaImage[] };
}

export interface CursorPage<Item> {
  list?: Item[];
  meta?: {
    hasNextPage?: boolean;
    endCursor?: string | null;
    hasPreviousPage?: boolean;
    startCursor?: string | null;
    total?: number;
  };
}

export interface OffsetList<Item> {
  list?: Item[];
  meta?: { total?: number };
}
