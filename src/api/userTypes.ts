import type { BadgeRecord } from './contentTypes';

/** A profile of the user service. An account has a main profile and may have additional ones. */
export interface UserProfileRecord {
  id: string;
  username: string;
  fullname: string;
  avatar?: string | null;
  backgroundImgUrl?: string | null;
  email?: string;
  phone?: string | null;
  countryCode?: string | null;
  city?: string | null;
  gender?: string | null;
  birthday?: string | null;
  relationshipStatus?: string | null;
  /** Languages that the member speaks. */
  language: string[];
  interests?: string[];
  latestWork?: { titlePosition?: string; company?: string } | null;
  isVerified?: boolean;
  canDm?: boolean;
  chatId?: string;
  /** Set on an additional profile only: the account's main one. */
  primaryId?: string | null;
  referralCode?: string;
  /** The account was made with another service's sign-in and has no password yet. */
  shouldCreatePwd?: boolean;
  showingBadges?: BadgeRecord[];
}

export interface OnboardingStepRecord {
  needOnboarding: boolean;
  /** The service's own mark; stored, never interpreted. */
  currentStep?: string | number | null;
}

export interface PersonalSettings {
  language?: string;
  visibilityPrivacy?: string;
  invitationPrivacy?: string;
  directMessagePrivacy?: string;
}

/** A place where a member works or has worked. */
export interface WorkExperienceRecord {
  id: string;
  company: string;
  titlePosition: string;
  location?: string | null;
  description?: string | null;
  currentlyWorkHere?: boolean | null;
  /** Moments, as midnight where the member was. */
  startDate: string | null;
  endDate: string | null;
}

export interface BlockedUserRecord {
  id: string;
  fullname: string;
  username: string;
  avatar?: string | null;
  isVerified?: boolean;
  /** When they were blocked. */
  updatedAt: string;
}

export interface ReportReasonRecord {
  id: string;
  value: string;
  /** Narrower ones, of which one has to be chosen. */
  children?: ReportReasonRecord[] | null;
}
