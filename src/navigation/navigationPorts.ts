import { definePorts } from '../utils/ports';

/** What the navigation asks of features that it does not load at the start. Each fills its own when it is there. */
export const navigationPorts = definePorts('navigation', {
  // For links
  /** Shows the list of communities to discover on the communities tab. */
  showDiscover: () => {},
  resetForgotPassword: () => {},
  /** Offers the account of the companion chat app when it asks for that. */
  checkShowSwitchAccountModal: () => Promise.resolve(),

  // For the member who has come
  getWallet: () => Promise.resolve(),
  /** The settings of each kind of notification, whose texts the service writes. */
  getNotificationSettings: () => Promise.resolve(),
  /** A quiz has been written, perhaps the one that the member waits for. */
  handleQuizNotificationSocket: (_generated: { quizId?: string; contentId?: string }) => {},
  buildEmojis: () => {},
  getGifKey: () => {},

  // For the tabs
  /** The choices behind the button in the middle of the tabs. */
  createContent: () => {},
});
