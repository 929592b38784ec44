import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { LayoutAnimation, Platform } from 'react-native';

import type { LOGIN_IN_COMPONENT, SIGN_UP_COMPONENTS } from '../../config/authConstants';

export type SignInPanel = (typeof LOGIN_IN_COMPONENT)[keyof typeof LOGIN_IN_COMPONENT];
export type SignUpPanel = (typeof SIGN_UP_COMPONENTS)[keyof typeof SIGN_UP_COMPONENTS];

/** A panel can show another one of its screen in its place. */
export interface PanelProps<Panel> {
  setScreen: (panel: Panel) => void;
}

/** The parameters of the link in an invitation's e-mail. */
export interface InvitationParams {
  invitedEmail?: string;
  inviteEmailCode?: string;
}

/** The parameters of links that lead to signing in. */
export interface SignInParams extends InvitationParams {
  confirmationCode?: string;
  redirectTo?: string;
  username?: string;
}

/** The parameters of links that lead to signing up. */
export interface SignUpParams extends InvitationParams {
  /** The kind of invitation, by `SIGNUP_REF_TYPE`. */
  type?: string;
  screenState?: SignUpPanel;
}

/** The panel on screen; how a press shows another one; and how a link does, which moves nothing. */
export function usePanel<Panel>(first: Panel | (() => Panel)) {
  const [screen, show] = useState(first);
  const setScreen = (panel: Panel) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    show(() => panel);
  };
  return [screen, setScreen, show] as const;
}

/** An iPhone's swipe leads to the panel before, where there is one, and doesn't close the screen. */
export function useSwipeBack(hasPanelBefore: boolean, goBack: () => void) {
  const navigation = useNavigation();
  usePreventRemove(hasPanelBefore && Platform.OS === 'ios', ({ data: { action } }) => {
    if (action.type === 'POP') goBack();
    else navigation.dispatch(action); // a link, or the end of the sign-up
  });
}
