import { authApi } from '../api/authApi';
import { groupsApi } from '../api/groupsApi';
import { SIGN_UP_COMPONENTS } from '../config/authConstants';
import { SIGNUP_REF_TYPE } from '../config/sharedConstants/commonCodes';
import {
  type ReferralInfoRecord,
  useAuthenWithReferralStore,
} from '../store/session/authenWithReferralStore';
import { useAuthController } from '../store/session/authController';
import { isSettled, tellWrongProfile, useEmailInvitedStore } from '../store/session/emailInvitedStore';
import { showFailure } from '../store/showFailure';
import { showToastSuccess } from '../store/showToastSuccess';
import { isRefusal } from '../utils/isRefusal';
import type { DeepLinkMatch } from './deepLinkTypes';
import { getURLParams } from './matchDeepLink';
import { navigateToCommunityDetail, navigateToGroupDetail, rootNavigation } from './navigation';
import type { RouteParams } from './routeParams';
import { authRouteNames, groupRouteNames, tabRouteNames } from './routeNames';

interface InvitationByEmail {
  invitee?: { email?: string; id?: string };
  communityId?: string;
  targetInfo?: { id?: string; isRootGroup?: boolean };
}

const personal = 'personal';
const getListScreenToReplace = () =>
  Object.values(authRouteNames).filter((name) => name !== authRouteNames.signUp);

const openSignUp = (params: RouteParams['sign-up']) =>
  rootNavigation.replaceListScreenByNewScreen(getListScreenToReplace(), {
    name: authRouteNames.signUp,
    params,
  });
const openInvalidLink = () => openSignUp({ screenState: SIGN_UP_COMPONENTS.INVITATION_LINK_IS_INVALID });

/** Nothing where the service doesn't know a link any more. Rejects when it could not be asked. */
const dataOf = (answer: Promise<{ data?: unknown }>) =>
  answer.then(
    ({ data }) => data,
    (failure: unknown) => {
      if (isRefusal(failure)) return undefined;
      throw failure;
    },
  );

/** The link may be as good as before: whoever followed it reads that it went wrong, and can press it again. */
const telling =
  (follow: (match: DeepLinkMatch, userId: string | undefined) => Promise<void>): typeof follow =>
  (match, userId) =>
    follow(match, userId).catch(showFailure);

/** Somebody was invited to the platform, or to a community or group. */
export const navigateFromReferralLink = telling(async (match, userId) => {
  // Other queries than "?type=" arrive as a part of the code.
  const [code = '', query] = (match.referralCode ?? '').split(/\?(.*)/s);
  const isPersonal = (match.invitedType ?? getURLParams(query).type) === personal;
  if (userId && isPersonal) {
    rootNavigation.navigate(tabRouteNames.home);
    return;
  }
  const check = userId ? groupsApi.validateReferralCodeByLogged : groupsApi.validateReferralCode;
  const data = await dataOf(isPersonal ? authApi.checkPersonalRef(code) : check(code));
  const info = (data === true ? {} : data) as ReferralInfoRecord | undefined;
  if (!info || (data !== true && !info.isValid && !info.id)) {
    if (userId) rootNavigation.navigate(groupRouteNames.linkInvalid);
    else openInvalidLink();
  } else if (userId) {
    rootNavigation.navigate(groupRouteNames.acceptInviteByLink, { data: info, refCode: code });
  } else {
    const kind = isPersonal ? SIGNUP_REF_TYPE.PERSONAL : SIGNUP_REF_TYPE.COMMUNITY;
    const { setRefInfo, setReferralInfoData } = useAuthenWithReferralStore.getState().actions;
    setRefInfo(code, info.group?.isCommunity === false ? SIGNUP_REF_TYPE.GROUP : kind);
    setReferralInfoData(info);
    openSignUp({ screenState: SIGN_UP_COMPONENTS.GENERAL_SIGN_UP });
  }
});

function openInvitedPlace({ communityId, targetInfo }: InvitationByEmail) {
  if (targetInfo?.isRootGroup) navigateToCommunityDetail({ communityId });
  else navigateToGroupDetail({ communityId, groupId: targetInfo?.id });
  void import('../store/groups/reloadJoined').then(({ hearOfJoining }) => hearOfJoining());
}

async function acceptInvitation(code: string, invitation: InvitationByEmail) {
  try {
    const answer = await groupsApi.acceptInvitationByEmail(code);
    if (!answer.data) return;
    openInvitedPlace(invitation);
    showToastSuccess();
  } catch (failure) {
    if (isSettled(failure)) openInvitedPlace(invitation);
    else {
      rootNavigation.navigate(tabRouteNames.home);
      showFailure(failure);
    }
  }
}

/** An e-mail invited its reader to a community or group. */
export const navigateFromInvitedEmailLink = telling(async ({ inviteCode = '' }, userId) => {
  const invitation = (await dataOf(groupsApi.getInvitationPublic(inviteCode))) as
    | InvitationByEmail
    | undefined;
  const { id, email } = invitation?.invitee ?? {};
  if (!invitation) {
    if (userId) useEmailInvitedStore.getState().actions.setIsExpired(true);
    else openInvalidLink();
  } else if (!userId) {
    const { setRefInfo, setReferralInfoData } = useAuthenWithReferralStore.getState().actions;
    setReferralInfoData(invitation as ReferralInfoRecord);
    setRefInfo('', SIGNUP_REF_TYPE.EMAIL);
    const params = { inviteEmailCode: inviteCode, invitedEmail: email };
    if (id) rootNavigation.navigate(authRouteNames.signIn, params);
    else openSignUp({ ...params, type: SIGNUP_REF_TYPE.EMAIL });
  } else if (userId === id) {
    await acceptInvitation(inviteCode, invitation);
  } else {
    const isOwn = Boolean(id) && id === useAuthController.getState().authUser?.primaryId;
    if (isOwn) tellWrongProfile();
    else useEmailInvitedStore.getState().actions.setIsWrongEmail(true);
  }
});
