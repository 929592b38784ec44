import { makeWay } from '../baseComponents/layer/makeWay';
import { openInAppBrowser } from '../components/browser/openInAppBrowser';
import { SIGN_UP_COMPONENTS } from '../config/authConstants';
import { QAV_APPLICATION, SIGNUP_REF_TYPE } from '../config/sharedConstants/commonCodes';
import { useAppStore } from '../store/appStore';
import { contentPorts } from '../store/content/ports';
import { useModalStore } from '../store/modalStore';
import { useAuthController } from '../store/session/authController';
import { useAuthenWithReferralStore } from '../store/session/authenWithReferralStore';
import { sessionPorts } from '../store/session/ports';
import { getChatOauthFromSharedStorage } from '../store/session/sharedStorage';
import { useSignUpWithSocialStore } from '../store/session/signUpWithSocialStore';
import { toWebLink } from '../utils/ownLinks';
import { timeOut } from '../utils/timeOut';
import { type DeepLinkMatch, DeepLinkTypes } from './deepLinkTypes';
import { targetOf } from './linkTargets';
import { matchDeepLink } from './matchDeepLink';
import { currentScreen, rootNavigation } from './navigation';
import { navigationPorts } from './navigationPorts';
import { navigateFromInvitedEmailLink, navigateFromReferralLink } from './referralLinks';
import {
  authRouteNames,
  fallbackRouteNames,
  groupRouteNames,
  menuRouteNames,
  walletRouteNames,
} from './routeNames';
import { hideSplashScreen } from './splashScreen';

/** Covers what an invitation opens while it slides in. */
const invitationDelay = 1000;

const currentUser = () => useAuthController.getState().authUser;

function openWhenSignedIn(url: string, open: () => void) {
  if (currentUser()?.userId) open();
  else useAppStore.getState().actions.setRedirectUrl(url); // the home screen opens it after the sign-in
}

/** Follows links that take more than opening a screen. Returns true when nothing is left to do. */
async function follow(match: DeepLinkMatch, url: string): Promise<boolean | void> {
  const { userId, primaryId } = currentUser() ?? {};
  const { navigate } = rootNavigation;
  switch (match.type) {
    case DeepLinkTypes.DISCOVER_COMMUNITIES:
      return openWhenSignedIn(url, () => {
        navigate(groupRouteNames.communities);
        navigationPorts.showDiscover();
      });
    case DeepLinkTypes.SETTINGS_SECURITY:
      if (primaryId) return navigate(fallbackRouteNames.notFound, { userId }); // settings of the main profile
      return openWhenSignedIn(url, () => navigate(menuRouteNames.securityLogin));
    case DeepLinkTypes.LOGIN:
      if (userId) return true;
      useAuthenWithReferralStore.getState().reset();
      return navigate(authRouteNames.signIn);
    case DeepLinkTypes.CONFIRM_USER: {
      const { confirmationCode, redirectTo, username } = match.params ?? {};
      if (!userId) navigate(authRouteNames.signIn, { confirmationCode, redirectTo, username });
      return;
    }
    case DeepLinkTypes.RESET_PASSOWRD:
      if (userId) return true;
      navigationPorts.resetForgotPassword();
      return navigate(authRouteNames.forgotPassword, { data: match.params });
    case DeepLinkTypes.SIGN_UP:
      return navigate(authRouteNames.signUp);
    case DeepLinkTypes.COMPLETE_BASIC_INFO: {
      const data = await getChatOauthFromSharedStorage();
      const { setData } = useSignUpWithSocialStore.getState().actions;
      setData({ ...data, application: QAV_APPLICATION.QAV_CHAT });
      return navigate(authRouteNames.signUp, { screenState: SIGN_UP_COMPONENTS.SIGN_UP_WITH_SOCIAL });
    }
    case DeepLinkTypes.WALLET_DETAIL: {
      await hideSplashScreen(); // the wallet service may take its time
      const isInFront = currentScreen();
      const need = await sessionPorts.checkWallet();
      if (!isInFront()) return; // the member has gone on meanwhile
      if (need === 'activation') return navigate(walletRouteNames.activateWallet);
      if (need === 'recovery') return navigate(walletRouteNames.loginWithRecoveryKey);
      return navigate(walletRouteNames.walletPortfolio); // which says so itself when the service can't be reached
    }
    case DeepLinkTypes.REFERRAL:
      await navigateFromReferralLink(match, userId);
      await timeOut(invitationDelay);
      return;
    case DeepLinkTypes.INVITED_EMAIL:
      await navigateFromInvitedEmailLink(match, userId);
      await timeOut(invitationDelay);
  }
}

/** Opens what a link stands for, wherever it came from: another app, a push message or this app itself. */
export async function onReceiveURL(url: string) {
  // Facebook's app hands a sign-in back to its own kit; iPhones tell the app of it, too.
  if (/^fb\d+:/.test(url)) return hideSplashScreen();
  const match = matchDeepLink(url);
  if (!match) {
    await hideSplashScreen();
    return openInAppBrowser(toWebLink(url));
  }
  makeWay();
  useModalStore.getState().actions.makeWay();
  contentPorts.hideReactionBar();
  const target = targetOf(match);
  if (target) {
    const { name, params, needsSignIn, isPushed } = target;
    const open = () => (isPushed ? rootNavigation.push : rootNavigation.navigate)(name, params);
    const content = match.postId ?? match.articleId;
    if (needsSignIn) openWhenSignedIn(url, open);
    else open();
    if (content && match.type !== DeepLinkTypes.COMMENT_DETAIL && !currentUser()?.userId) {
      useAuthenWithReferralStore.getState().actions.setRefInfo(content, SIGNUP_REF_TYPE.CONTENT);
    }
  } else {
    const isDone = await follow(match, url).finally(hideSplashScreen);
    if (isDone) return;
  }
  await hideSplashScreen();
  await navigationPorts.checkShowSwitchAccountModal();
}
