import { sameMember } from '../../api/memberSession';
import { userApi } from '../../api/userApi';
import type { OwnershipNFTType } from '../../config/nftOwnership';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { currentModal } from '../currentModal';
import { latestRequest } from '../latestRequest';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { type NFTAlias, ownsNFT } from '../wallet/ownsNFT';
import { convertFromNFTAliasToNFTEntityType, useCommonController } from './commonController';

const { OUNFT_LINKED, OPNFT_LINKED, BOTH_NFTS_LINKED } = TrackingEvent;
const { OUNFT_UNLINKED, OPNFT_UNLINKED, BOTH_NFTS_UNLINKED } = TrackingEvent;

const kinds = {
  opnft: { aliases: ['opnft'], events: [OPNFT_LINKED, OPNFT_UNLINKED] },
  ounft: { aliases: ['ounft'], events: [OUNFT_LINKED, OUNFT_UNLINKED] },
  opounft: { aliases: ['opnft', 'ounft'], events: [BOTH_NFTS_LINKED, BOTH_NFTS_UNLINKED] },
} as const satisfies Record<OwnershipNFTType, { aliases: NFTAlias[]; events: [string, string] }>;
const getOwnershipNFTType = (type: OwnershipNFTType) => kinds[type].aliases;
const getEventTracking = (type: OwnershipNFTType, isLinked: boolean) => kinds[type].events[isLinked ? 0 : 1];

const initialState = {
  /** A pairing is on its way. */
  isLoading: false,
  isGettingNFTInfo: false,
  /** The wallet holds every NFT that was asked for last. */
  isHasOwnerNFT: false,
  /** Which names of a profile are proved, by its username. */
  currentOwnershipNFTType: {} as Record<string, OwnershipNFTType | null | undefined>,
};

type State = typeof initialState;
interface UserOwnershipNFTsStore extends State {
  actions: {
    /** Tells which names of a profile are proved by tokens. With `isCurrentUser` they are the member's own. */
    getUserNFTsLinked: (username: string, isCurrentUser?: boolean) => Promise<void>;
    /** Asks the wallet for the NFT of one name. */
    checkUserHasNFTByType: (type: NFTAlias, name: string) => Promise<void>;
    /** Asks it for those of the member's name and username. */
    checkUserHasNFTs: () => Promise<void>;
    postLinkOwnershipNFTs: (type: OwnershipNFTType, isLinked: boolean) => Promise<void>;
  };
  reset: () => void;
}

const userOwnershipNFTsStore = (
  set: Set<UserOwnershipNFTsStore>,
  get: Get<UserOwnershipNFTsStore>,
): UserOwnershipNFTsStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const putType = (username: string, type: OwnershipNFTType | null | undefined, label: string) =>
    put({ currentOwnershipNFTType: { ...get().currentOwnershipNFTType, [username]: type } }, label);

  async function check(name: string, ask: () => Promise<boolean>, onFail: () => void) {
    put({ isGettingNFTInfo: true, isHasOwnerNFT: false }, `${name} Start`);
    await requests.send({
      key: 'check',
      ask,
      take: (isHasOwnerNFT) => put({ isHasOwnerNFT, isGettingNFTInfo: false }, `${name} Success`),
      fail: (failure) => {
        put({ isGettingNFTInfo: false }, `${name} Error`);
        onFail();
        showFailure(failure);
      },
    });
  }

  return {
    ...initialState,
    actions: {
      getUserNFTsLinked: (username, isCurrentUser = false) =>
        requests.send({
          key: username,
          ask: () => userApi.getUserNFTsLinked(username),
          take: ({ data }) => {
            const type = data?.length ? convertFromNFTAliasToNFTEntityType(data) : undefined;
            if (isCurrentUser) useCommonController.getState().actions.saveOwnershipNFTType(type);
            putType(username, type, `getUserNFTsLinked Success ${username}`);
          },
          fail: showToastError,
        }),
      checkUserHasNFTByType: (type, name) =>
        check('checkUserHasNFTByType', () => ownsNFT(type, name), currentModal()),
      checkUserHasNFTs: () => {
        const { username = '', fullname = '' } = useCommonController.getState().myProfile;
        const ownBoth = async () => {
          const hasUsername = await ownsNFT('ounft', username);
          return (await ownsNFT('opnft', fullname)) && hasUsername;
        };
        return check('checkUserHasNFTs', ownBoth, () => {});
      },
      postLinkOwnershipNFTs: async (type, isLinked) => {
        const isSame = sameMember();
        const closeSheet = currentModal();
        const { username = '' } = useCommonController.getState().myProfile;
        const linked = isLinked ? type : undefined;
        put({ isLoading: true }, 'postLinkOwnershipNFTs Start');
        try {
          await userApi.postLinkOwnershipNFTs({
            ownershipNftEntityAliases: getOwnershipNFTType(type),
            isLinked,
          });
          if (!isSame()) return;
          requests.drop(username); // an older reading knows nothing of it
          useCommonController.getState().actions.saveOwnershipNFTType(linked);
          putType(username, linked, `postLinkOwnershipNFTs Success ${type}`);
        } catch (failure) {
          if (!isSame()) return;
          await get().actions.getUserNFTsLinked(username, true); // only the answer may have been lost
          if (!isSame()) return;
          if (useCommonController.getState().ownershipNFTType !== linked) {
            put({ isLoading: false }, 'postLinkOwnershipNFTs Error');
            closeSheet();
            showFailure(failure, 'user:link_nft.error_toast_message');
            return;
          }
        }
        put({ isLoading: false }, 'postLinkOwnershipNFTs Success');
        closeSheet();
        trackEvent({ event: getEventTracking(type, isLinked), sendWithUserId: true });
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
