import type { GroupPrivacyType } from '../config/groupPrivacy';
import type { CommunityId, GroupId, GroupJoinStatus } from './groupTypes';

interface Person {
  id: string;
  username?: string;
  fullname?: string;
  avatar?: string | null;
  isVerified?: boolean;
}

export interface MemberRecord extends Person {
  isAdmin?: boolean;
  directMessagePrivacy?: 'EVERYONE' | 'NO_ONE' | 'MANUAL';
}

export interface MemberSectionRecord {
  /** "Group Admin" and "Member". */
  name: string;
  /** Of the whole section, not only of this page. */
  userCount: number;
  data: MemberRecord[];
}

/** What the member who asks is to the group, and whether ordinary members see each other there. */
export interface MemberListStanding {
  isHiddenMembers?: boolean;
  isCommunityMember?: boolean;
  isGroupMember?: boolean;
  privacy?: GroupPrivacyType;
}

export interface MemberSectionsRecord extends MemberListStanding {
  groupAdmin?: MemberSectionRecord;
  groupMember?: MemberSectionRecord;
}

export interface JoinRequestRecord {
  id: string;
  groupId: GroupId;
  user: Person;
  updatedAt?: string;
  membershipAnswers?: { question: string; answer?: string | null; isRequired?: boolean }[];
}

/** Somebody who may be invited, or is in already. */
export interface JoinableUserRecord extends Person {
  joinStatus?: GroupJoinStatus;
}

export interface InvitationRecord {
  id: string;
  status: 'WAITING' | 'ACCEPTED' | 'DECLINED' | 'CANCELLED';
  createdAt?: string;
  /** How the invited person is reached. */
  type?: 'NOTIFICATION' | 'EMAIL';
  targetType?: 'GROUP' | 'GROUP_SET';
  targetInfo?: { id?: string; name?: string; isRootGroup?: boolean; communityName?: string };
  communityId?: CommunityId;
  /** Without an id for the groups that come with joining a community. */
  inviter?: { id?: string; fullname?: string; avatar?: string | null; isDeactivated?: boolean };
  invitee?: { id?: string; fullname?: string; avatar?: string | null; email?: string };
}
