import { userApi } from '../../api/userApi';
import type { OwnershipNFTType } from '../../config/nftOwnership';
import { createStore, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { convertFromNFTAliasToNFTEntityType, useCommonController } from './commonController';

const initialState = {
  isLoading: false,
  /** Of the profile that was loaded last. */
  currentOwnershipNFTType: undefined as OwnershipNFTType | null | undefined,
};

type State = typeof initialState;
interface UserOwnershipNFTsStore extends State {
  actions: {
    /** Tells which names of a profile are proved by tokens. With `isCurrentUser` they are the member's own. */
    getUserNFTsLinked: (username: string, isCurrentUser?: boolean) => Promise<void>;
  };
  reset: () => void;
}

const userOwnershipNFTsStore = (set: Set<UserOwnershipNFTsStore>): UserOwnershipNFTsStore => {
  const put = putInto(set);
  const requests = latestRequest();
  let shown = '';
  return {
    ...initialState,
    actions: {
      getUserNFTsLinked: (username, isCurrentUser = false) => {
        // Nobody is shown with what another one owns.
        put(
          username === shown ? { isLoading: true } : { ...initialState, isLoading: true },
          'getUserNFTsLinked Start',
        );
        shown = username;
        return requests.send({
          ask: () => userApi.getUserNFTsLinked(username),
          take: ({ data }) => {
            const type = data?.length ? convertFromNFTAliasToNFTEntityType(data) : undefined;
            if (isCurrentUser) useCommonController.getState().actions.saveOwnershipNFTType(type);
            put({ currentOwnershipNFTType: type, isLoading: false }, `getUserNFTsLinked Success ${username}`);
          },
          fail: (failure) => {
            put({ isLoading: false }, 'getUserNFTsLinked Error');
            showToastError(failure);
          },
        });
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The tokens that prove a profile's names. */
export const useUserOwnershipNFTsStore = ofMember(
  'userOwnershipNFTsStore',
  createStore(userOwnershipNFTsStore),
);
