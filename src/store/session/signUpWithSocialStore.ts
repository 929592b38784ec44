import type { Referral } from '../../api/authTypes';
import type { Provider } from '../../config/authConstants';
import { QAV_APPLICATION } from '../../config/sharedConstants/commonCodes';
import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

export interface SocialSignUp {
  token?: string;
  basicInfo?: { email?: string; fullname?: string; username?: string };
  provider?: Provider;
  referralCode?: string;
  application?: string;
  inviteEmailCode?: string;
  referral?: Partial<Referral>;
}

const initialState: SocialSignUp = {
  token: '',
  basicInfo: undefined,
  provider: undefined,
  referralCode: '',
  application: QAV_APPLICATION.QAV_GROUP,
  inviteEmailCode: undefined,
  referral: undefined,
};

interface SignUpWithSocialStore extends SocialSignUp {
  actions: { setData: (data: SocialSignUp) => void };
  reset: () => void;
}

const signUpWithSocialStore = (set: Set<SignUpWithSocialStore>): SignUpWithSocialStore => ({
  ...initialState,
  actions: {
    setData: ({ token, basicInfo, provider, referralCode, application, inviteEmailCode, referral }) =>
      set((state) => {
        const data = { token, basicInfo, provider, referralCode, application, inviteEmailCode, referral };
        Object.assign(state, data);
      }, 'setData'),
  },
  reset: () => resetStore(initialState, set),
});

/** A social sign-in that needs a name before the account can be made. */
export const useSignUpWithSocialStore = ofMember('signUpWithSocialStore', createStore(signUpWithSocialStore));
