import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

interface ReferredPlace {
  name?: string;
  icon?: string;
  backgroundImgUrl?: string;
  userCount?: number;
}

/** Who or what a link invites to. All of it may be missing. */
export interface ReferralInfoRecord {
  group?: ReferredPlace & {
    id?: string;
    isCommunity?: boolean;
    communityId?: string;
    groupId?: string;
    level?: number;
  };
  community?: ReferredPlace & { isLinkedNft?: boolean };
  /** Of the member who invites in person. */
  id?: string;
  fullname?: string;
  avatar?: string;
  isVerified?: boolean;
  [field: string]: unknown;
}

const initialState = {
  referralInfo: undefined as ReferralInfoRecord | undefined,
  referralCode: '' as string | undefined,
  type: undefined as string | undefined,
};

interface AuthenWithReferralStore {
  referralInfo?: ReferralInfoRecord;
  referralCode?: string;
  type?: string;
  actions: {
    setRefInfo: (referralCode?: string, type?: string) => void;
    setReferralInfoData: (referralInfo?: ReferralInfoRecord) => void;
  };
  reset: () => void;
}

const authenWithReferralStore = (set: Set<AuthenWithReferralStore>): AuthenWithReferralStore => ({
  ...initialState,
  actions: {
    setRefInfo: (referralCode, type) =>
      set((state) => void Object.assign(state, { referralCode, type }), 'setRefInfo'),
    setReferralInfoData: (referralInfo) =>
      set((state) => {
        state.referralInfo = referralInfo;
      }, 'setReferralInfoData'),
  },
  reset: () => resetStore(initialState, set),
});

/** The referral or invitation with which somebody came who isn't signed in yet. */
export const useAuthenWithReferralStore = ofMember(
  'authenWithReferralStore',
  createStore(authenWithReferralStore),
);
