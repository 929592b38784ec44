import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    menu: undefined;
    'account-settings': undefined;
    'security-and-login': undefined;
    'change-password': undefined;
    'privacy-center': undefined;
    'login-logs': undefined;
    'device-management': undefined;
    'review-login-session': object | undefined;
    'two-factor-authen': object | undefined;
    'verify-profile': object | undefined;
    'language-setting': undefined;
  }
}

/** The member's own corner of the app: account, security and identity. */
export const menuScreens = {
  menu: () => import('./MenuScreen').then((file) => file.MenuScreen),
} satisfies Screens;
