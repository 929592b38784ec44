import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import type { Query } from '../../api/endpoints';
import type { UserProfileRecord, WorkExperienceRecord } from '../../api/userTypes';
import type { OwnershipNFTType } from '../../config/nftOwnership';
import { usePostsStore } from '../../store/content/postsStore';
import { useUserProfileStore } from '../../store/profile/userProfileStore';
import { useAuthController } from '../../store/session/authController';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { useCommonController } from '../../store/session/commonController';
import { useUserBadge } from '../../store/session/userBadge';
import { useUserOwnershipNFTsStore } from '../../store/session/userOwnershipNFTsStore';
import { afterPaint } from '../../utils/afterPaint';
import { own } from '../../utils/own';

export function useIsOwn(userId: string) {
  const ownId = useUserIdAuth();
  const ownName = useAuthController((state) => state.authUser?.username);
  return userId !== '' && (userId === ownId || userId === ownName);
}

const opened = () => useUserProfileStore.getState();

/** First who it is, then what is told beside it, which needs the member's id and name. */
async function load(userId: string, params: Query | undefined, isCurrentUser: boolean) {
  const { data, actions } = opened();
  const mine = useCommonController.getState().myProfile;
  const isKnown = userId === data.id || userId === data.username;
  if (!isKnown && isCurrentUser && mine.id) actions.openOwnProfile(userId);
  await actions.getUserProfile({ userId, params, silentLoading: isKnown || isCurrentUser });
  const { askedFor, data: loaded } = opened();
  const { id, username } = loaded;
  if (askedFor !== userId || !id || !username) return;
  void actions.getWorkExperience(id);
  void useUserOwnershipNFTsStore.getState().actions.getUserNFTsLinked(username, isCurrentUser);
  if (isCurrentUser) void useUserBadge.getState().actions.getOwnedBadges();
}

interface Shown {
  profile: Partial<UserProfileRecord>;
  userWorkExperience: WorkExperienceRecord[];
  loadingWorkExperience: boolean;
  hasWorkFailed: boolean;
  nftLinkedType?: OwnershipNFTType | null;
}
const fields = [
  'profile',
  'userWorkExperience',
  'loadingWorkExperience',
  'hasWorkFailed',
  'nftLinkedType',
] as const;

/** What a content that was read here has told of its author. */
function authorKnownAs(userId: string): Partial<UserProfileRecord> | undefined {
  const contents = Object.values(usePostsStore.getState().posts);
  const actor = contents.find((content) => content.actor?.id === userId)?.actor;
  if (!actor || actor.isDeactivated) return undefined;
  const { id, username, fullname, avatar, isVerified, showingBadges } = actor;
  return { id, username, fullname, avatar, isVerified, showingBadges };
}

/**
 * A member's profile, loaded whenever its screen comes to the front. Several may lie above each other: each keeps what
 * it has shown while another one is open.
 */
export function useProfile(userId: string, params?: Query) {
  const isFocused = useIsFocused();
  const isCurrentUser = useIsOwn(userId);
  const isOpen = useUserProfileStore((state) => state.askedFor === userId);
  const profile = useUserProfileStore((state) => state.data);
  const userWorkExperience = useUserProfileStore((state) => state.userWorkExperience);
  const loadingWorkExperience = useUserProfileStore((state) => state.loadingWorkExperience);
  const hasWorkFailed = useUserProfileStore((state) => state.hasWorkFailed);
  const error = useUserProfileStore((state) => (state.askedFor === userId ? state.error : null));
  const nftLinkedType = useUserOwnershipNFTsStore((state) =>
    own(state.currentOwnershipNFTType, profile.username ?? ''),
  );

  const [author] = useState(() => authorKnownAs(userId));
  const [kept, setKept] = useState<Shown>();
  const now: Shown = {
    profile,
    userWorkExperience,
    loadingWorkExperience,
    hasWorkFailed,
    nftLinkedType,
  };
  const hasNews = fields.some((field) => now[field] !== kept?.[field]);
  if (isOpen && profile.id && hasNews) setKept(now);

  const reload = useEffectEvent(() => load(userId, params, isCurrentUser));
  useEffect(() => (isFocused ? afterPaint(() => void reload()) : undefined), [isFocused, userId]);

  return {
    isCurrentUser,
    isRefused: error === 'refused',
    isUnanswered: error === 'unanswered' && !kept,
    shown: kept,
    /** Names and avatar, while the rest is still to come. */
    known: kept?.profile ?? author,
    reload: () => void load(userId, params, isCurrentUser),
  };
}
