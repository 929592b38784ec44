/** What links need of features that the navigation does not load at the start. */
export const linkPorts = {
  /** Shows the list of communities to discover on the communities tab. */
  showDiscover: () => {},
  resetForgotPassword: () => {},
  /** Loads the member's wallet; true when this device holds no part of its key yet. */
  isWalletNewHere: () => Promise.resolve(false),
  /** Offers the account of the companion chat app when it asks for that. */
  checkShowSwitchAccountModal: () => Promise.resolve(),
};
