import type { DeviceSessionRecord } from '../../api/authTypes';
import type { Screens } from '../../navigation/routeParams';

interface ReviewedSession {
  item?: DeviceSessionRecord;
  /** What its device said of itself. */
  name?: string;
  platform?: string;
  isCurrentSession?: boolean;
}

declare module '../../navigation/routeParams' {
  interface RouteParams {
    menu: undefined;
    'account-settings': undefined;
    'security-and-login': undefined;
    'change-password': undefined;
    'privacy-center': undefined;
    'login-logs': undefined;
    'device-management': undefined;
    'review-login-session': ReviewedSession | undefined;
    'two-factor-authen': undefined;
    'verify-profile': object | undefined;
    'language-setting': undefined;
  }
}

/** The member's own corner of the app: account, security and identity. */
export const menuScreens = {
  menu: () => import('./MenuScreen').then((file) => file.MenuScreen),
  'account-settings': () =>
    import('./accountSettings/AccountSettingsScreen').then((file) => file.AccountSettingsScreen),
  'security-and-login': () => import('./security/SecurityScreen').then((file) => file.SecurityScreen),
  'change-password': () =>
    import('./security/ChangePasswordScreen').then((file) => file.ChangePasswordScreen),
  'two-factor-authen': () => import('./twoFactor/TwoFactorScreen').then((file) => file.TwoFactorScreen),
  'device-management': () =>
    import('./devices/DeviceManagementScreen').then((file) => file.DeviceManagementScreen),
  'review-login-session': () =>
    import('./devices/ReviewSessionScreen').then((file) => file.ReviewSessionScreen),
  'login-logs': () => import('./devices/LoginLogsScreen').then((file) => file.LoginLogsScreen),
  'privacy-center': () => import('./privacy/PrivacyCenterScreen').then((file) => file.PrivacyCenterScreen),
  'verify-profile': () => import('./ekyc/EKYCScreen').then((file) => file.EKYCScreen),
  'language-setting': () =>
    import('./language/LanguageSettingScreen').then((file) => file.LanguageSettingScreen),
} satisfies Screens;
