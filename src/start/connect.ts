import { createElement } from 'react';

import { apiPorts } from '../api/ports';
import { getImageUrlsForPreloadImagesOnNewsFeed } from '../baseComponents/Image/displaySize';
import { basePorts } from '../baseComponents/ports';
import { IconChat } from '../components/Chat/IconChat';
import { reactionPresence } from '../components/Reaction/reactionPresence';
import { getThumbnailUrlsForPreloadThumbnailsOnNewsFeed } from '../components/Video/videoHelpers';
import { navigationPorts } from '../navigation/navigationPorts';
import { memberScreens } from '../navigation/screens';
import { createAnalyticsClient } from '../platform/analytics';
import { tagCrashReports } from '../platform/crashReporting';
import { prefetchImages } from '../platform/prefetchImages';
import { push } from '../platform/push';
import { useAppStore } from '../store/appStore';
import { contentPorts } from '../store/content/ports';
import { useMaintenanceNoticeBannerStore } from '../store/maintenanceNoticeBannerStore';
import { showToastError, useModalStore } from '../store/modalStore';
import { useMyPermissionsStore } from '../store/myPermissionsStore';
import { useNetworkStore } from '../store/networkStore';
import { emptyStore, whenMemberGoes } from '../store/ofMember';
import { useRemoteConfigStore } from '../store/remoteConfigStore';
import { currentSession, useAuthController } from '../store/session/authController';
import { useEmailInvitedStore } from '../store/session/emailInvitedStore';
import { sessionPorts } from '../store/session/ports';
import { saveGroupSessionToSharedStorage } from '../store/session/sharedStorage';
import { unfilledPorts } from '../utils/ports';
import { timeOut } from '../utils/timeOut';
import { trackingPorts } from '../utils/tracking/ports';

/** Gives the inner modules what they need of the outer ones. Runs before anything else of the app does. */
export function connect() {
  const session = () => useAuthController.getState().actions;
  const network = () => useNetworkStore.getState();

  Object.assign(apiPorts, {
    session: currentSession,
    refreshSession: () => session().refreshToken(),
    storeTokens: (tokens) => {
      const { accessToken, refreshToken, idToken, expiration } = tokens;
      session().setRefreshedToken({ newToken: accessToken, refreshToken, idToken, exp: expiration });
      return saveGroupSessionToSharedStorage(tokens);
    },
    announceSessionExpire: () => session().announceSessionExpire(),
    signOut: () => void session().signOut(),
    language: () => useAppStore.getState().appLanguage,
    isOnline: () => network().isInternetReachable,
    checkNetwork: () => void network().actions.checkIsInternetReachable(),
    showSystemIssue: () => void network().actions.showSystemIssueThenLogout(),
    reloadPermissions: () => void useMyPermissionsStore.getState().actions.getMyPermissions(),
    setMaintenance: (isEnabled) =>
      useMaintenanceNoticeBannerStore.getState().actions.setEnableMaintenance(isEnabled),
    showUpdateRequired: () => {
      useRemoteConfigStore.getState().actions.setRefused();
      useModalStore.getState().actions.showUpdateRequiredAlert();
    },
    tagCrashReports,
  } satisfies typeof apiPorts);
  whenMemberGoes('crashReports', () => tagCrashReports({ username: undefined }));

  const home = async () => (await import('../screens/home/homeStore')).useHomeStore.getState().actions;
  Object.assign(contentPorts, {
    preloadImages: (contents) => prefetchImages(getImageUrlsForPreloadImagesOnNewsFeed(contents)),
    preloadThumbnails: (contents) => prefetchImages(getThumbnailUrlsForPreloadThumbnailsOnNewsFeed(contents)),
    hideReactionBar: reactionPresence.hide,
    showPublishedPost: async (id) => (await home()).showPublishedPost(id),
    refreshHome: () => void home().then((actions) => actions.refreshHome()),
    dropFromSavedFeed: (id) => void home().then((actions) => actions.dropFromSavedFeed(id)),
    dropFromImportantFeeds: (id) => void home().then((actions) => actions.removeContentFeedImportantById(id)),
  } satisfies Partial<typeof contentPorts>);

  // The push service may take minutes on a poor connection, and some phones have none. Nobody signs in or out by its leave.
  const inTime = <Answer>(answer: Promise<Answer>) =>
    Promise.race([answer, timeOut(5000)]).catch(() => undefined);
  sessionPorts.getPushToken = async () => (await inTime(push.getToken())) || undefined;
  sessionPorts.deletePushToken = () => inTime(push.deleteToken());
  sessionPorts.savePushToken = async (token) => {
    const { useNotificationStore } = await import('../store/notificationStore');
    useNotificationStore.getState().actions.savePushToken(token);
  };
  sessionPorts.loadMemberScreens = memberScreens.preload;
  sessionPorts.acceptInvitation = (code) => void useEmailInvitedStore.getState().actions.acceptInvited(code);

  sessionPorts.checkWallet = async () => (await import('../store/wallet/checkWallet')).checkWallet();
  sessionPorts.lockWallet = () => Promise.resolve(emptyStore('walletSession')); // until its code is loaded, nothing is open

  basePorts.renderChatButton = (props) => createElement(IconChat, props);

  navigationPorts.checkShowSwitchAccountModal = async () => {
    const { checkShowSwitchAccountModal } =
      await import('../screens/auth/signIn/checkShowSwitchAccountModal');
    await checkShowSwitchAccountModal();
  };

  navigationPorts.getWallet = async () => {
    const { useWalletStore } = await import('../store/wallet/walletStore');
    await useWalletStore.getState().actions.loadWallet();
  };
  navigationPorts.getNotificationSettings = async () => {
    const { useNotiSettings } = await import('../screens/notification/settings/notiSettingsStore');
    await useNotiSettings.getState().actions.getConfigSettings('unasked');
  };
  navigationPorts.getGifKey = async () => {
    const { useGiphyStore } = await import('../store/content/giphyStore');
    await useGiphyStore.getState().actions.getAPIKey();
  };
  // The table is large, and the first posts come first.
  navigationPorts.buildEmojis = () => {
    const build = async () => {
      const { useEmojiPickerStore } = await import('../components/Emoji/emojiPickerStore');
      const { buildEmojis, buildSearchEmojis } = useEmojiPickerStore.getState().actions;
      await Promise.all([buildEmojis(), buildSearchEmojis()]);
    };
    // Without a connection the picker fetches them once it is opened.
    setTimeout(() => void build().catch(() => undefined), 10_000);
  };

  navigationPorts.handleQuizNotificationSocket = (generated) =>
    void import('../store/quiz/handleQuizNotificationSocket').then(
      ({ handleQuizNotificationSocket }) => handleQuizNotificationSocket(generated),
      () => undefined, // its page looks again by itself
    );
  navigationPorts.showDiscover = async () => {
    const { INDEX_TAB, useCommunitiesStore } = await import('../store/groups/communitiesStore');
    useCommunitiesStore.getState().actions.setSelectedIndex(INDEX_TAB.DISCOVER);
  };
  navigationPorts.createContent = () =>
    void import('../screens/compose/create/createContent').then(
      ({ createContent }) => createContent(),
      () => showToastError(undefined),
    );
  // Before its screen was ever opened there is nothing to forget.
  navigationPorts.resetForgotPassword = () => emptyStore('useForgotPassword');

  trackingPorts.createClient = createAnalyticsClient;
  trackingPorts.userId = () => currentSession()?.userId;

  // A port that nobody has filled does nothing, and would not tell.
  const unfilled = __DEV__ ? unfilledPorts() : [];
  if (unfilled.length) throw new Error(`Nobody fills ${unfilled.join(', ')}.`);
}
