import type { BadgeRecord } from '../../api/contentTypes';
import type { Query } from '../../api/endpoints';
import { sameMember } from '../../api/memberSession';
import { rewardApi } from '../../api/rewardApi';
import { userApi } from '../../api/userApi';
import type { UserProfileRecord } from '../../api/userTypes';
import { type OwnershipNFTType, USER_OWNERSHIP_NFT_ENTITY_TYPE } from '../../config/nftOwnership';
import { useAppStore } from '../appStore';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { useAuthController } from './authController';
import { mapProfile } from './profileHelpers';
import { updateGroupUserFromSharedStorage } from './sharedStorage';

/** How many badges stand beside a name. */
export const MAX_BADGES = 3;

/** The member's own profile; its badges fill exactly the places beside the name. */
type MyProfile = Partial<Omit<UserProfileRecord, 'showingBadges'>> & {
  showingBadges?: (BadgeRecord | undefined)[];
};
export type ListedProfile = UserProfileRecord & { nftLinkedType?: OwnershipNFTType | null };

const initialState = {
  myProfile: {} as MyProfile,
  /** The last load of it brought no answer. */
  hasProfileFailed: false,
  isCheckedIn: false,
  /** Whether the member may prove who they are; missing until the service has said it. */
  isEligible: undefined as boolean | undefined,
  canAttemptVerification: false,
  listProfile: [] as ListedProfile[],
  maxProfiles: 2 as number | undefined,
  /** Seconds before another profile may be made. */
  limitCreatingTime: 0 as number | undefined,
  canCreateNewProfile: true as boolean | undefined,
  loadingListProfile: false,
  ownershipNFTType: undefined as OwnershipNFTType | null | undefined,
};

type State = typeof initialState;
interface CommonController extends State {
  actions: ReturnType<typeof commonActions>;
  reset: () => void;
}

export function convertFromNFTAliasToNFTEntityType(
  linked: { ownershipNftEntityAlias: string }[],
): OwnershipNFTType | null {
  if (linked.length > 1) return USER_OWNERSHIP_NFT_ENTITY_TYPE.OWNERSHIP_PERSONAL_NAME_USERNAME;
  switch (linked[0]?.ownershipNftEntityAlias) {
    case 'ounft':
      return USER_OWNERSHIP_NFT_ENTITY_TYPE.OWNERSHIP_USERNAME;
    case 'opnft':
      return USER_OWNERSHIP_NFT_ENTITY_TYPE.OWNERSHIP_PERSONAL_NAME;
    default:
      return null;
  }
}

export const badgePlaces = (badges?: BadgeRecord[]) =>
  badges && badges.length < MAX_BADGES
    ? Array.from({ length: MAX_BADGES }, (_, place) => badges[place])
    : (badges ?? []);

const commonActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const profile = latestRequest();
  return {
    getMyProfile: ({ userId, params }: { userId: string; params?: Query }) => {
      const isSame = sameMember();
      put({ hasProfileFailed: false }, 'getMyProfile');
      return profile.send({
        ask: async () => {
          const { data } = await userApi.getUserProfile(userId, params);
          const { chatId, fullname, avatar } = data ?? {};
          await updateGroupUserFromSharedStorage({ chatUserId: chatId, fullname, avatar });
          await useAppStore.getState().actions.refetchUserLanguage();
          if (data?.id && isSame()) {
            useAuthController.getState().actions.fillAuthUser(data.username, data.id, data.primaryId);
          }
          return data;
        },
        take: (data) => {
          const myProfile = { ...mapProfile(data), showingBadges: badgePlaces(data?.showingBadges) };
          put({ myProfile }, 'getMyProfileSuccess');
        },
        fail: (failure) => {
          put({ hasProfileFailed: true }, 'getMyProfileError');
          showToastError(failure);
        },
      });
    },
    setMyProfile: (myProfile: MyProfile) => {
      profile.drop(); // an older reading knows nothing of it
      put({ myProfile }, 'setMyProfile');
    },
    saveOwnershipNFTType: (ownershipNFTType?: OwnershipNFTType | null) =>
      put({ ownershipNFTType }, 'saveOwnershipNFTType'),
    setIsEligible: (isEligible: boolean) => put({ isEligible }, 'setIsEligible'),
    setCanAttemptVerification: (canAttemptVerification: boolean) =>
      put({ canAttemptVerification }, 'setCanAttemptVerification'),

    dailyCheckIn: async (force = false) => {
      if (get().isCheckedIn && !force) return;
      const isSame = sameMember();
      try {
        await rewardApi.dailyCheckIn();
        if (isSame()) put({ isCheckedIn: true }, 'isCheckedIn');
      } catch {
        // tried again the next time
      }
    },

    checkEKYCEligibility: async () => {
      try {
        const { data } = await userApi.ekycCheckEligibility();
        const { isEligible = false, canAttemptVerification = false } = (data ?? {}) as Partial<State>;
        put({ isEligible, canAttemptVerification }, 'checkEKYCEligibility');
      } catch {
        // what was known holds
      }
    },

    /** Loads the account's profiles; resolves with whether there were any. */
    getProfiles: async () => {
      put({ loadingListProfile: true }, 'requestGetProfiles');
      try {
        const { data, meta } = await userApi.getProfiles();
        if (!data?.length || !meta) {
          put({ loadingListProfile: false }, 'getProfilesSuccess');
          return false;
        }
        const linked = (await userApi.getUserNFTsLinked(data[0]!.username)).data;
        const nftLinkedType = linked?.length ? convertFromNFTAliasToNFTEntityType(linked) : undefined;
        const listProfile = data.map((profile) =>
          profile.primaryId ? profile : { ...profile, nftLinkedType },
        );
        const { limitCreatingTime, maxProfiles, canCreateNewProfile } = meta as Partial<State>;
        put(
          { listProfile, limitCreatingTime, maxProfiles, canCreateNewProfile, loadingListProfile: false },
          'getProfilesSuccess',
        );
        return true;
      } catch (failure) {
        showToastError(failure);
        put({ loadingListProfile: false }, 'requestGetProfilesError');
        return false;
      }
    },
  };
};

const commonController = (set: Set<CommonController>, get: Get<CommonController>): CommonController => ({
  ...initialState,
  actions: commonActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The signed-in member's own data. */
export const useCommonController = ofMember('commonController', createStore(commonController));
