import { authApi } from '../api/authApi';
import { groupsApi } from '../api/groupsApi';
import { SIGN_UP_COMPONENTS } from '../config/authConstants';
import { SIGNUP_REF_TYPE } from '../config/sharedConstants/commonCodes';
import { ToastType } from '../config/toastType';
import { showToast } from '../store/modalStore';
import { useAuthController } from '../store/session/authController';
import {
  type ReferralInfoRecord,
  useAuthenWithReferralStore,
} from '../store/session/authenWithReferralStore';
import { isSettled, tellWrongProfile, useEmailInvitedStore } from '../store/session/emailInvitedStore';
import { showFailure } from '../store/showFailure';
import { showToastSuccess } from '../store/showToastSuccess';
import { isRefusal } from '../utils/isRefusal';
import type { DeepLinkMatch } from './deepLinkTypes';
import { getURLParams } from './matchDeepLink';
import {
  currentScreen,
  navigateToCommunityDetail,
  navigateToGroupDetail,
  rootNavigation,
} from './navigation';
import { authRouteNames, groupRouteNames, tabRouteNames } from './routeNames';
import type { RouteParams } from './routeParams';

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
/** Whoever has gone on since the link was pressed is only told. */
function tellInvalidLink(isInFront: boolean, userId?: string) {
  if (!isInFront) showToast({ content: 'auth:invitation_invalid:title', type: ToastType.ERROR });
  else if (userId) rootNavigation.navigate(groupRouteNames.linkInvalid);
  else openSignUp({ screenState: SIGN_UP_COMPONENTS.INVITATION_LINK_IS_INVALID });
}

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
  const isInFront = currentScreen();
  const check = userId ? groupsApi.validateReferralCodeByLogged : groupsApi.validateReferralCode;
  const data = await dataOf(isPersonal ? authApi.checkPersonalRef(code) : check(code));
  const info = (data === true ? {} : data) as ReferralInfoRecord | undefined;
  if (!info || (data !== true && !info.isValid && !info.id)) {
    tellInvalidLink(isInFront(), userId);
  } else if (userId) {
    if (isInFront())
      rootNavigation.navigate(groupRouteNames.acceptInviteByLink, { data: info, refCode: code });
  } else {
    const kind = isPersonal ? SIGNUP_REF_TYPE.PERSONAL : SIGNUP_REF_TYPE.COMMUNITY;
    const { setRefInfo, setReferralInfoData } = useAuthenWithReferralStore.getState().actions;
    setRefInfo(code, info.group?.isCommunity === false ? SIGNUP_REF_TYPE.GROUP : kind);
    setReferralInfoData(info);
    if (isInFront()) openSignUp({ screenState: SIGN_UP_COMPONENTS.GENERAL_SIGN_UP });
  }
});

function openInvitedPlace({ communityId, targetInfo }: InvitationByEmail, isInFront: boolean) {
  if (!isInFront) return; // it stands among the member's communities
  if (targetInfo?.isRootGroup) navigateToCommunityDetail({ communityId });
  else navigateToGroupDetail({ communityId, groupId: targetInfo?.id });
}

async function acceptInvitation(code: string, invitation: InvitationByEmail, isInFront: () => boolean) {
  try {
    const answer = await groupsApi.acceptInvitationByEmail(code);
    if (!answer.data) return;
    openInvitedPlace(invitation, isInFront());
    showToastSuccess();
  } catch (failure) {
    if (isSettled(failure)) openInvitedPlace(invitation, isInFront());
    else {
      if (isInFront()) rootNavigation.navigate(tabRouteNames.home);
      showFailure(failure);
    }
  }
  // Also after a failure: the answer alone may have been lost, and the service knows no settled invitation.
  void import('../store/groups/reloadJoined').then(({ hearOfJoining }) => hearOfJoining());
}

/** An e-mail invited its reader to a community or group. */
export const navigateFromInvitedEmailLink = telling(async ({ inviteCode = '' }, userId) => {
  const isInFront = currentScreen();
  const invitation = (await dataOf(groupsApi.getInvitationPublic(inviteCode))) as
    | InvitationByEmail
    | undefined;
  const { id, email } = invitation?.invitee ?? {};
  if (!invitation) {
    if (userId) useEmailInvitedStore.getState().actions.setIsExpired(true);
    else tellInvalidLink(isInFront());
  } else if (!userId) {
    const { setRefInfo, setReferralInfoData } = useAuthenWithReferralStore.getState().actions;
    setReferralInfoData(invitation as ReferralInfoRecord);
    setRefInfo('', SIGNUP_REF_TYPE.EMAIL);
    const params = { inviteEmailCode: inviteCode, invitedEmail: email };
    if (!isInFront()) return;
    if (id) rootNavigation.navigate(authRouteNames.signIn, params);
    else openSignUp({ ...params, type: SIGNUP_REF_TYPE.EMAIL });
  } else if (userId === id) {
    await acceptInvitation(inviteCode, invitation, isInFront);
  } else {
    const isOwn = Boolean(id) && id === useAuthController.getState().authUser?.primaryId;
    if (isOwn) tellWrongProfile();
    else useEmailInvitedStore.getState().actions.setIsWrongEmail(true);
  }
});
