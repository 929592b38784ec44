import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import type { Query } from '../../api/endpoints';
import { useAuthController } from '../../store/session/authController';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { useCommonController } from '../../store/session/commonController';
import { useUserBadge } from '../../store/session/userBadge';
import { useUserOwnershipNFTsStore } from '../../store/session/userOwnershipNFTsStore';
import { useShallow } from '../../store/createStore';
import { useUserProfileStore } from '../../store/profile/userProfileStore';

export function useIsOwn(userId: string) {
  const ownId = useUserIdAuth();
  const ownName = useAuthController((state) => state.authUser?.username);
  return userId !== '' && (userId === ownId || userId === ownName);
}

const profile = () => useUserProfileStore.getState();

/** First who it is, then what is told beside it, which needs the member's id and name. */
async function load(userId: string, params: Query | undefined, isCurrentUser: boolean) {
  const { data, actions } = profile();
  const own = useCommonController.getState().myProfile;
  const isKnown = userId === data.id || userId === data.username;
  if (!isKnown && isCurrentUser && own.id) actions.openOwnProfile(userId);
  await actions.getUserProfile({ userId, params, silentLoading: isKnown || isCurrentUser });
  const { askedFor, data: { id, username } = {} } = profile();
  if (askedFor !== userId || !id || !username) return;
  void actions.getWorkExperience(id);
  void useUserOwnershipNFTsStore.getState().actions.getUserNFTsLinked(username, isCurrentUser);
  if (isCurrentUser) void useUserBadge.getState().actions.getOwnedBadges();
}

/**
 * A member's profile, loaded whenever its screen comes to the front. Several may lie above each other: each keeps what
 * it has shown while another one is open.
 */
export function useProfile(userId: string, params?: Query) {
  const isFocused = useIsFocused();
  const isCurrentUser = useIsOwn(userId);
  const shown = useUserProfileStore((state) => {
    if (state.askedFor !== userId) return undefined;
    const { data, userWorkExperience, loadingWorkExperience, error } = state;
    return { data, userWorkExperience, loadingWorkExperience, error };
  }, useShallow);
  const username = shown?.data.username;
  const nftLinkedType = useUserOwnershipNFTsStore((state) =>
    state.ownerOfNFTs === username ? state.currentOwnershipNFTType : undefined,
  );
  const [kept, setKept] = useState({ shown, nftLinkedType });
  const isNew = shown?.data.id && (shown !== kept.shown || nftLinkedType !== kept.nftLinkedType);
  if (isNew) setKept({ shown, nftLinkedType });

  const reload = useEffectEvent(() => load(userId, params, isCurrentUser));
  useEffect(() => {
    if (isFocused) void reload();
  }, [isFocused, userId]);

  const error = shown?.error;
  return {
    isCurrentUser,
    isRefused: error === 'refused',
    isUnanswered: error === 'unanswered' && !kept.shown,
    profile: kept.shown?.data,
    userWorkExperience: kept.shown?.userWorkExperience ?? [],
    loadingWorkExperience: kept.shown?.loadingWorkExperience ?? true,
    nftLinkedType: kept.nftLinkedType,
    reload: () => void load(userId, params, isCurrentUser),
  };
}
