import type { PushMessage } from '../platform/push';

/** What the navigation asks of features that it does not load at the start. Each fills its own when it is there. */
export const navigationPorts = {
  // For links
  /** Shows the list of communities to discover on the communities tab. */
  showDiscover: () => {},
  resetForgotPassword: () => {},
  /** Loads the member's wallet; true when this device holds no part of its key yet. */
  isWalletNewHere: () => Promise.resolve(false),
  /** Offers the account of the companion chat app when it asks for that. */
  checkShowSwitchAccountModal: () => Promise.resolve(),

  // For the member who has come
  /** Languages, countries and cities, which profiles choose from. */
  getProfileChoices: () => {},
  getMissionsSummary: () => {},
  getOwnNFTs: (_username: string) => {},
  getWallet: () => {},
  /** Tells the notification service this device's push token, unless it knows it. */
  registerPushToken: (_token?: string) => {},
  /** A push message that came while the app was out of view. */
  handleNotiBackground: (_message: PushMessage) => {},
  buildEmojis: () => {},
  getGifKey: () => {},

  // For the tabs; the first two are hooks
  /** How many notifications the member has not seen. */
  useUnseenNumber: () => 0,
  useHasOpenMissions: () => false,
  /** The choices behind the button in the middle of the tabs. */
  createContent: () => {},
};
