import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    notification: { notificationData?: object } | undefined;
    'not-select-notification': undefined;
    'noti-maintenance-page': { maintenanceInfo?: object };
    'noti-change-logs-page': { params?: object };
    'noti-settings': undefined;
    'noti-setting-detail': { name: string };
    'advanced-settings': undefined;
    'advanced-settings-detail': { name: string; groupId?: string; communityId?: string };
  }
}

/** What has happened that concerns the member, and what of it is told. */
export const notificationScreens = {} satisfies Screens;
