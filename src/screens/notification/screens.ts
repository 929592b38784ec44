import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    notification:
      | { notificationData?: { invitationId?: string; idNoti?: string; type?: string } }
      | undefined;
    'not-select-notification': undefined;
    'noti-maintenance-page': { maintenanceInfo?: { startAt?: string; duration?: string } };
    'noti-change-logs-page': { params?: { idNoti?: string } };
    'noti-settings': undefined;
    'noti-setting-detail': { name: string };
    'advanced-settings': undefined;
    'advanced-settings-detail': { name: string; groupId?: string; communityId?: string };
  }
}

/** What has happened that concerns the member, and what of it is told. */
export const notificationScreens = {
  notification: () => import('./NotificationScreen').then((file) => file.NotificationScreen),
  'not-select-notification': () => import('./NoNotificationFound').then((file) => file.NoNotificationFound),
  'noti-maintenance-page': () =>
    import('./ScheduledMaintenanceScreen').then((file) => file.ScheduledMaintenanceScreen),
  'noti-settings': () =>
    import('./settings/NotificationSettingsScreen').then((file) => file.NotificationSettingsScreen),
  'noti-setting-detail': () =>
    import('./settings/NotiSettingDetailScreen').then((file) => file.NotiSettingDetailScreen),
  'advanced-settings': () =>
    import('./settings/AdvancedSettingsScreen').then((file) => file.AdvancedSettingsScreen),
  'advanced-settings-detail': () =>
    import('./settings/AdvancedSettingsDetailScreen').then((file) => file.AdvancedSettingsDetailScreen),
  'noti-change-logs-page': () => import('./ChangeLogsScreen').then((file) => file.ChangeLogsScreen),
} satisfies Screens;
