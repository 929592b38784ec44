import type { ComponentType } from 'react';

/** Pages for those who develop the app: `/dev/<name>` in a browser opens one. They are no part of a release. */
export const pages: Record<string, () => Promise<ComponentType>> = {
  stories: async () => (await import('./StoriesPage')).StoriesPage,
};
