import { authApi } from '../../../api/authApi';
import { sameMember } from '../../../api/memberSession';
import { sendQuietly } from '../../../api/request';
import { userApiConfig } from '../../../api/userApiConfig';
import type { UserProfileRecord } from '../../../api/userTypes';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { ToastType } from '../../../config/toastType';
import {
  navigateToCommunityDetail,
  navigateToGroupDetail,
  rootNavigation,
} from '../../../navigation/navigation';
import { DEVICE_INFO } from '../../../platform/deviceInfo';
import { timeOut } from '../../../utils/timeOut';
import { TrackingEvent } from '../../../utils/tracking/events';
import { MixPanelManager } from '../../../utils/tracking/mixPanelManager';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { appStorage } from '../../appStorage';
import { useAppStore } from '../../appStore';
import { showToast, useModalStore } from '../../modalStore';
import { resetAllStores } from '../../ofMember';
import { showFailure } from '../../showFailure';
import { rootSwitch, useAuthController } from '../authController';
import { useAuthenWithReferralStore } from '../authenWithReferralStore';
import { useCommonController } from '../commonController';
import { useOnboardingStore } from '../onboardingStore';
import { sessionPorts } from '../ports';
import { mapProfile } from '../profileHelpers';
import {
  clearSharedStorage,
  saveGroupSessionToSharedStorage,
  saveGroupUserToSharedStorage,
} from '../sharedStorage';
import type { Refusal, SignInPayload } from './sessionTypes';

export interface SignInSuccessParams {
  payload: SignInPayload;
  /** Trade the refresh token for a session of this app's own first. */
  shouldCreateNewToken?: boolean;
  trackingData?: { event?: string; params?: Record<string, unknown> };
  isSwitchProfile?: boolean;
  nftLinkedType?: string;
  /** Runs after a switch, in place of the return to the home tab. */
  doAfterSwitch?: () => void;
}

const profileAttempts = 3;

/** The profile that the given token belongs to, or an empty record. */
export async function getUserProfile(username: string, idToken: string): Promise<Partial<UserProfileRecord>> {
  for (let attempt = 1; attempt <= profileAttempts; attempt++) {
    try {
      // The store may still hold another profile's token.
      const answer = await sendQuietly(userApiConfig.getUserProfile(username, { type: 'username' }), idToken);
      if (answer?.data) return answer.data;
    } catch {
      // asked again
    }
    if (attempt < profileAttempts) await timeOut(300 * attempt);
  }
  return {};
}

async function newSessionOf(payload: SignInPayload): Promise<SignInPayload> {
  const { data } = await authApi.postCreateNewRefreshToken({
    refreshToken: payload.refreshToken,
    device: { ...DEVICE_INFO },
  });
  const { idToken, accessToken, refreshToken, idTokenExpiredAt } = data;
  return { ...payload, idToken, accessToken, refreshToken, expiration: idTokenExpiredAt };
}

/** Opens the place through which the member came. */
function openReferredPlace() {
  const { referralInfo, type } = useAuthenWithReferralStore.getState();
  const { communityId = '', groupId = '', level } = referralInfo?.group ?? {};
  setTimeout(() => {
    if (type === SIGNUP_REF_TYPE.GROUP || (type === SIGNUP_REF_TYPE.EMAIL && level)) {
      navigateToGroupDetail({ communityId, groupId });
    } else if (type === SIGNUP_REF_TYPE.COMMUNITY || type === SIGNUP_REF_TYPE.EMAIL) {
      navigateToCommunityDetail({ communityId });
    }
  }, 0);
}

function finishSwitch(profile: Partial<UserProfileRecord>, params: SignInSuccessParams) {
  showToast({
    type: ToastType.SWITCHED_PROFILE,
    profileParams: {
      avatar: profile.avatar ?? undefined,
      fullName: profile.fullname,
      nftLinkedType: params.nftLinkedType,
    },
    content: 'menu:switch_profile:text_switched_to',
  });
  if (params.doAfterSwitch) params.doAfterSwitch();
  else {
    rootNavigation.popToTop();
    rootNavigation.navigate('home');
  }
  trackEvent({ event: TrackingEvent.PROFILE_SWITCHED, properties: { user_id: profile.id } });
}

async function finishSignIn(
  profile: Partial<UserProfileRecord>,
  { payload, trackingData }: SignInSuccessParams,
) {
  const screens = sessionPorts.loadMemberScreens();
  const step = await useOnboardingStore.getState().actions.getStepOnboarding();
  await screens;
  if (step?.needOnboarding) rootNavigation.replace(rootSwitch.onboardingStack);
  else {
    rootNavigation.replace(rootSwitch.mainStack);
    // An invitation opens its place itself, once the member is in it.
    if (!payload.inviteEmailCode) openReferredPlace();
  }
  useAuthController.getState().actions.setSignInLoading(false);
  await timeOut(500);
  useModalStore.getState().actions.setLoadingModal(false);
  if (payload.inviteEmailCode) sessionPorts.acceptInvitation(payload.inviteEmailCode);
  trackEvent({
    event: trackingData?.event ?? TrackingEvent.SIGNED_IN,
    properties: {
      email: profile.email,
      full_name: profile.fullname,
      username: payload.username,
      user_id: profile.id,
      ...trackingData?.params,
      source: trackingData?.params?.source ?? ['Public'],
    },
  });
}

/** Where every way of signing in ends. Resolves with whether the member is signed in; never rejects. */
export async function handleSignInSuccess(params: SignInSuccessParams): Promise<boolean> {
  const { isSwitchProfile = false, shouldCreateNewToken } = params;
  const { setAuthUser, setSignInLoading, setAccountDeletionInfo } = useAuthController.getState().actions;
  const { setLoadingModal, hideModal } = useModalStore.getState().actions;
  const isSame = sameMember();
  if (!isSwitchProfile) setLoadingModal(true);
  try {
    const payload = shouldCreateNewToken ? await newSessionOf(params.payload) : params.payload;
    const { accessToken, idToken, refreshToken, expiration = 0, username } = payload;
    const [profile] = await Promise.all([
      getUserProfile(username, idToken),
      useAppStore.getState().actions.refetchUserLanguage(idToken),
    ]);

    const session = { accessToken, idToken, refreshToken, expiration };
    const { fullname, email } = profile;
    await saveGroupUserToSharedStorage({ fullname, email, username, loginTime: new Date().toISOString() });
    await saveGroupSessionToSharedStorage(session);
    if (isSwitchProfile) {
      if (!isSame()) {
        await clearSharedStorage(); // signed out meanwhile
        return false;
      }
      resetAllStores();
    }
    useCommonController.getState().actions.setMyProfile(mapProfile(profile));
    setAuthUser({ username, userId: profile.id, session, primaryId: profile.primaryId ?? null });
    if (isSwitchProfile) finishSwitch(profile, params);
    else {
      MixPanelManager.updateUser(profile);
      await finishSignIn(profile, { ...params, payload });
    }
    appStorage.storeData('true', 'isAlreadyLoggedIn');
    return true;
  } catch (failure) {
    const { data } = (failure ?? {}) as Refusal;
    if (data?.accessToken) {
      // The account is to be deleted: these tokens can still save it.
      const authData = { ...data, username: data.username || params.payload.username };
      setAccountDeletionInfo(true, data.willDeletedAt, authData);
    }
    setSignInLoading(false);
    setLoadingModal(false);
    if (isSwitchProfile) hideModal();
    if (isSwitchProfile || !data?.accessToken) showFailure(failure);
    return false;
  }
}
