import type { SIGN_UP_COMPONENTS } from '../../../config/authConstants';

export type Panel = (typeof SIGN_UP_COMPONENTS)[keyof typeof SIGN_UP_COMPONENTS];
export interface PanelProps {
  setScreen: (panel: Panel) => void;
}

/** What the links that lead to signing up say. */
export interface SignUpParams {
  screenState?: Panel;
  invitedEmail?: string;
  inviteEmailCode?: string;
}
