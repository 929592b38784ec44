import type { GroupPrivacyType } from '../config/groupPrivacy';

/** A community goes by an id of its own, and its membership by the id of its root group. The two are never mixed up. */
export type CommunityId = string & { readonly idOf?: 'community' };
/** Of a group; a community's root group is one too. */
export type GroupId = string & { readonly idOf?: 'group' };

/** What a member is to a group or community. */
export const GroupJoinStatus = {
  UNABLE_TO_JOIN: 0,
  VISITOR: 'CAN_JOIN',
  MEMBER: 'JOINED',
  REQUESTED: 'WAITING',
  INVITED_ONLY: 'INVITED_ONLY',
  BE_INVITED: 'BE_INVITED',
} as const;
export type GroupJoinStatus = (typeof GroupJoinStatus)[keyof typeof GroupJoinStatus];

interface UploadedPicture {
  url?: string;
  /** As it was before it was cropped. */
  originalUrl?: string;
}

/** What communities and groups have in common. Lists may leave out whatever they don't show. */
export interface PlaceRecord {
  name: string;
  description?: string;
  privacy?: GroupPrivacyType;
  icon?: string | null;
  backgroundImgUrl?: string | null;
  avatarImg?: UploadedPicture;
  backgroundImg?: UploadedPicture;
  userCount?: number;
  joinStatus?: GroupJoinStatus;
  /** 0 for a community's root group. */
  level?: number;
  isCommunity?: boolean;
  isLinkedNft?: boolean;
  /** In addresses of the chat app. */
  slug?: string;
  createdAt?: string;
  categories?: string[];
  /** Codes. */
  languages?: string[];
  referralCode?: string;
  settings?: { isActiveReferralCode?: boolean };
  /** What those who join see first. */
  affectedSettings?: {
    isActiveGroupTerms?: boolean;
    isActiveMembershipQuestions?: boolean;
    isInvitedOnly?: boolean;
  };
  /** While the member is invited. */
  invitation?: {
    id: string;
    invitedAt?: string;
    inviter?: { id?: string; fullname?: string; avatar?: string | null };
  };
  /** Of a group: the community it belongs to. */
  community?: {
    id: CommunityId;
    groupId?: GroupId;
    name: string;
    isLinkedNft?: boolean;
    joinStatus?: GroupJoinStatus;
  };
}

export interface GroupRecord extends PlaceRecord {
  id: GroupId;
  communityId?: CommunityId;
  /** Of the community. */
  rootGroupId?: GroupId;
  /** The group around it. */
  parentId?: GroupId;
  /** In addresses of the chat app. */
  teamName?: string;
}

export interface GroupDetailRecord {
  group: GroupRecord;
  joinStatus?: GroupJoinStatus;
}

export interface CommunityRecord extends PlaceRecord {
  id: CommunityId;
  /** The community's id in lists of what the member owns. */
  communityId?: CommunityId;
  /** Of the root group. */
  groupId: GroupId;
  ownerId?: string;
  owner?: { id?: string; fullname?: string };
  /** Steps of the owner's set-up that are done. */
  setups?: string[];
  /** Steps in all. */
  allSetupCount?: number;
  postAverageWeekly?: number;
}

/** How large a community is, and how large it may become. */
export interface CommunityInfosRecord {
  totalGroups: number;
  limitGroups: number;
  limitGroupLevels: number;
}

export interface PrivacyPreviewRecord {
  /** The privacies that a group may have. */
  valid?: { key: string; name: string; description?: string }[];
  invalid?: { message: string }[];
}

/** What a new privacy would do to the surroundings of a group. */
export interface PrivacyImpactRecord {
  /** Groups inside that would ask for an approval from then on. */
  affectedInnerGroupsMembershipApproval?: GroupRecord[] | null;
  /** Would be taken from the group. */
  badge?: { name: string; iconUrl?: string } | null;
  /** Holds the group. */
  defaultGroupSet?: { name: string } | null;
  /** With the flag, its invite link would be turned off. */
  settings?: { isActiveReferralCode?: boolean };
}

/** Who may join a group, and who sees its members. */
export interface MembershipPolicy {
  isInvitedOnly: boolean;
  isJoinApproval: boolean;
  isActiveGroupTerms: boolean;
  isActiveMembershipQuestions: boolean;
  isHiddenMembers: boolean;
}
export interface MembershipSettingsRecord {
  settings: MembershipPolicy;
  /** Why a setting can't be changed, as a key of the texts or a text; empty where it can. */
  changeableSettings: Partial<Record<keyof MembershipPolicy, string>>;
}

/** One change of a group's name or privacy, or both. */
export interface GroupHistoryEntry {
  eventTime: string;
  data?: { name?: { new?: string }; privacy?: { new?: string } };
}

/** A language in which a community may write. */
export interface CommunityLanguageRecord {
  /** The language's code. */
  key: string;
  label: string;
}

/** A group with those inside it. */
export interface GroupTreeNode extends GroupRecord {
  /** Names a node that has no id of its own. */
  groupId?: GroupId;
  /** As the member left it. */
  collapsed?: boolean;
  children?: GroupTreeNode[];
}

/** The keys that the member holds, by community and by group. A community's root group stands among the groups. */
export interface PermissionMapRecord {
  communities?: Record<string, string[]>;
  groups?: Record<string, string[]>;
}

export interface SpokenLanguageRecord {
  code: string;
  /** The language's name in that language. */
  local: string;
}

export interface CountryRecord {
  /** An emoji. */
  flag: string;
  name: string;
  /** Before phone numbers, such as "+84". */
  countryCode: string;
}

export interface CityRecord {
  name: string;
  countryCode: string;
}
