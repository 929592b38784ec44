import type { ReportedFeed } from '../../config/feedFilters';
import type { Screens } from '../../navigation/routeParams';
import type { YourContentManagementType } from '../../store/content/yourContentManagementStore';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    /** Without a type: the drafts. */
    'your-content-management': { type?: YourContentManagementType } | undefined;
    'hidden-content': { type: Exclude<ReportedFeed, 'CONTENT'> };
    /** From a list by the message's id, from a link by the report's. */
    'reported-message-detail': { messageId?: string; reportId?: string };
  }
}

/** What became of the member's own contents. */
export const yourContentScreens = {
  'your-content-management': () =>
    import('./YourContentManagementScreen').then((file) => file.YourContentManagementScreen),
  'hidden-content': () => import('./HiddenContentScreen').then((file) => file.HiddenContentScreen),
  'reported-message-detail': () =>
    import('./ReportedMessageDetailScreen').then((file) => file.ReportedMessageDetailScreen),
} satisfies Screens;
