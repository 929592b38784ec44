const valuesOf = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Each in Name]: Each };

/** The tabs of the home newsfeed. */
export const HomeAttributeFeed = valuesOf('EXPLORE', 'FOLLOWING', 'SAVED');
export type HomeAttributeFeed = keyof typeof HomeAttributeFeed;

/** What a group's or community's timeline is narrowed to. */
export const AttributeFeed = valuesOf('ALL', 'IMPORTANT', 'SAVED');
export type AttributeFeed = keyof typeof AttributeFeed;

export const ContentFeed = valuesOf('ALL', 'POST', 'ARTICLE', 'SERIES');
export type ContentFeed = keyof typeof ContentFeed;

export const ContentProperty = valuesOf('IMPORTANT_ONLY');
export type ContentProperty = keyof typeof ContentProperty;

export const ScheduledFeed = valuesOf('ALL', 'POST', 'ARTICLE');
export const DraftFeed = valuesOf('ALL', 'POST', 'ARTICLE');
export const ReportedFeed = valuesOf('CONTENT', 'COMMENT', 'MESSAGE');
export type ReportedFeed = keyof typeof ReportedFeed;

/** The tabs of the notification centre. */
export const NotificationFlag = valuesOf('ALL', 'UNREAD', 'MENTION', 'IMPORTANT');

/** The kind of an item that was notified or reported, or of the place it belongs to. */
export const ContentType = {
  post: 'post',
  article: 'article',
  series: 'series',
  comment: 'comment',
  childComment: 'child_comment',
  channel: 'channel',
} as const;

export const InvitationTargetType = valuesOf('GROUP', 'COMMUNITY', 'GROUP_SET', 'GROUP_SET_DEFAULT');
export const SpecificNotificationType = { post: 'post', article: 'article', group: 'group' } as const;
export const TextDecorations = { bold: 'bold', emoji: 'emoji', ownershipNft: 'ownership_nft' } as const;

/** How the service's processing of an uploaded video ended. */
export const VideoStatus = { SUCCESSFUL: 'successful', FAILED: 'failed' } as const;

/** The list for which neither a type nor a property is chosen. */
export const DEFAULT_FILTER_ID = 'NO_FILTER';

const kinds = new Map<unknown, Exclude<ContentFeed, 'ALL'>>([
  [ContentFeed.POST, 'POST'],
  [ContentFeed.ARTICLE, 'ARTICLE'],
  [ContentFeed.SERIES, 'SERIES'],
]);

/** The kind of content that a request asks for; nothing for all of them. */
export const getParamsContentFeed = (filter?: string) => kinds.get(filter);

/** True or nothing, so that a request leaves the flag out instead of sending false. */
export const isFilterWithThisAttributeFeed = (selected?: string, wanted?: string) =>
  selected === wanted ? true : undefined;

/** The key of the list that belongs to a choice of filters, whatever order they were chosen in. */
export const generateUniqueIdFromContentFilters = (types: readonly string[], properties: readonly string[]) =>
  [types, properties]
    .map((chosen) => chosen.toSorted((a, b) => (a < b ? -1 : 1)).join('-'))
    .filter(Boolean)
    .join('+') || DEFAULT_FILTER_ID;
