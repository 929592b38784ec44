import type { SignUpParams } from '../../components/auth/panels';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'sign-in':
      | {
          invitedEmail?: string;
          inviteEmailCode?: string;
          confirmationCode?: string;
          redirectTo?: string;
          username?: string;
        }
      | undefined;
    'sign-up': SignUpParams | undefined;
    'forgot-password': { data?: { email?: string; code?: string } } | undefined;
    'confirm-user':
      | { params?: { confirmationCode?: string; redirectTo?: string; username?: string } }
      | undefined;
  }
}

/** Who a visitor is. */
export const authScreens = {
  'sign-in': () => import('./SignInScreen').then((file) => file.SignInScreen),
  'sign-up': () => import('./signUp/SignUpScreen').then((file) => file.SignUpScreen),
  'forgot-password': () =>
    import('./forgotPassword/ForgotPasswordScreen').then((file) => file.ForgotPasswordScreen),
  'confirm-user': () => import('./confirmUser/ConfirmUserScreen').then((file) => file.ConfirmUserScreen),
} satisfies Screens;
