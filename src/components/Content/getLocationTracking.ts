const locations = new Map<string | undefined, string>([
  ['home', 'newsfeed'],
  ['group-detail', 'timeline'],
  ['community-detail', 'timeline'],
  ['post-detail', 'detail'],
  ['article-detail', 'detail'],
  ['series-detail', 'detail'],
]);

/** Where something happened, as the analytics name it. */
export const getLocationTracking = (route?: string) => locations.get(route);
