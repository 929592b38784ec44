import type { LOGIN_IN_COMPONENT } from '../../../config/authConstants';

export type Panel = (typeof LOGIN_IN_COMPONENT)[keyof typeof LOGIN_IN_COMPONENT];
export interface PanelProps {
  setScreen: (panel: Panel) => void;
}

/** What the links that lead to signing in say. */
export interface SignInParams {
  invitedEmail?: string;
  inviteEmailCode?: string;
  confirmationCode?: string;
  redirectTo?: string;
  username?: string;
}
