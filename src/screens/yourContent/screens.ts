import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'your-content-management': { type?: string } | undefined;
    'hidden-content': { type?: string };
    'reported-message-detail': { messageId?: string; reportId?: string };
  }
}

/** What became of the member's own contents. */
export const yourContentScreens = {} satisfies Screens;
