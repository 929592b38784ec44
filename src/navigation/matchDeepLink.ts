import { TargetType } from '../api/contentTypes';
import { PREFIX_DEEPLINK_GROUP } from '../config/linkPrefixes';
import { idFromSlug } from '../utils/idFromSlug';
import { toCamelCase } from '../utils/keyCase';
import { own } from '../utils/own';
import { toAppLink } from '../utils/ownLinks';
import { type DeepLinkMatch, type DeepLinkType, DeepLinkTypes } from './deepLinkTypes';
import { ADMIN_TAB_TYPES, ITypeGroup, MEMBER_TAB_TYPES, USER_TABS_TYPES } from './routeNames';

type Parts = (string | undefined)[];
type Query = Record<string, string>;

const pairsOf = (query: string) =>
  query.split('&').flatMap((piece) => {
    const [name = '', value] = piece.split('=');
    return value === undefined ? [] : [[name, value] as const];
  });

export const getURLParams = (query = '') => toCamelCase(Object.fromEntries(pairsOf(query))) as Query;

function decoded(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value; // a stray percent sign
  }
}

const comment = (postId: string, target: TargetType, { parentId, ...query }: Query): DeepLinkMatch => ({
  type: DeepLinkTypes.COMMENT_DETAIL,
  postId,
  params: { ...query, parentId: parentId === query.commentId ? '' : parentId, target },
});

function post([postId = '', query]: Parts): DeepLinkMatch {
  const params = getURLParams(query);
  if (params.commentId && params.parentId) return comment(postId, TargetType.POST, params);
  return { type: DeepLinkTypes.POST_DETAIL, postId, params };
}

function article([articleId = '', query]: Parts): DeepLinkMatch {
  const params = getURLParams(query);
  const { commentId, parentId } = params;
  if (commentId && parentId) return comment(articleId, TargetType.ARTICLE, params);
  const type = DeepLinkTypes.ARTICLE_DETAIL;
  return commentId ? { type, articleId, commentId, focusComment: true } : { type, articleId };
}

const fromSlug =
  (type: DeepLinkType, idName: 'postId' | 'articleId') =>
  ([slug = '']: Parts): DeepLinkMatch => {
    const id = idFromSlug(slug);
    return id ? { type, [idName]: id, params: {} } : { type: DeepLinkTypes.NEWSFEED };
  };

const memberTabs: string[] = Object.values(MEMBER_TAB_TYPES);

/** A community or one of its groups: its page, its members or its administration. */
const place =
  (group: boolean) =>
  ([communityId, ...rest]: Parts): DeepLinkMatch => {
    const [query, page, tab] = group ? rest.slice(1) : rest;
    const ids = group ? { communityId, groupId: rest[0] } : { communityId };
    if (page === 'members') {
      const targetIndex = memberTabs.indexOf(tab ?? '');
      const type = group ? DeepLinkTypes.GROUP_MEMBERS : DeepLinkTypes.COMMUNITY_MEMBERS;
      return { type, params: targetIndex > 0 ? { ...ids, targetIndex } : ids };
    }
    if (page === 'admin') {
      if (tab !== ADMIN_TAB_TYPES.MEMBERSHIP_POLICY_SETTINGS) return { type: DeepLinkTypes.APP, params: {} };
      const type = group ? ITypeGroup.GROUP : ITypeGroup.COMMUNITY;
      return { type: DeepLinkTypes.MEMBERSHIP_POLICY_SETTINGS, params: { ...ids, type } };
    }
    const type = group ? DeepLinkTypes.GROUP_DETAIL : DeepLinkTypes.COMMUNTY_DETAIL;
    return { type, params: { ...ids, queryTimeline: getURLParams(query) } };
  };

const ownPages: Record<string, DeepLinkType> = {
  [USER_TABS_TYPES.USER_BADGE_COLLECTION]: DeepLinkTypes.USER_BADGE_COLLECTION,
  [USER_TABS_TYPES.USER_REWARDS]: DeepLinkTypes.USER_REWARDS,
  [USER_TABS_TYPES.LINK_NFT]: DeepLinkTypes.USER_LINK_NFT,
};

function user([userId = '', page]: Parts): DeepLinkMatch {
  const ownPage = own(ownPages, userId);
  if (ownPage) return { type: ownPage };
  if (page === USER_TABS_TYPES.USER_INVITATIONS) return { type: DeepLinkTypes.USER_INVITATIONS };
  return { type: DeepLinkTypes.USER_PROFILE, params: { userId } };
}

const invitation = ([code, type]: Parts): DeepLinkMatch =>
  type === 'invitation'
    ? { type: DeepLinkTypes.INVITED_EMAIL, inviteCode: code }
    : { type: DeepLinkTypes.REFERRAL, referralCode: code, invitedType: type };

/** Sign-in and sign-up, unless they come with a referral. */
const entry =
  (type: DeepLinkType) =>
  (_: Parts, link: string): DeepLinkMatch => {
    const [, query] = link.split(/\?(.*)/s);
    if (!query) return { type };
    const values = Object.fromEntries(pairsOf(query).map(([name, value]) => [name, decoded(value)]));
    return { type: DeepLinkTypes.REFERRAL, referralCode: values.referral_code, invitedType: values.type };
  };

const plain = (type: DeepLinkType) => (): DeepLinkMatch => ({ type });
const withQuery =
  (type: DeepLinkType) =>
  ([query]: Parts): DeepLinkMatch => ({ type, params: getURLParams(query) });

/** The service writes these, with all that a link can carry. */
const notification =
  (type: DeepLinkType, more?: object) =>
  ([query]: Parts): DeepLinkMatch => {
    const said = Object.entries(getURLParams(query)).map(([name, value]) => [name, decoded(value)]);
    return { type, params: { ...Object.fromEntries(said), ...more } };
  };

const id = '([0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12})';
const start = `^${PREFIX_DEEPLINK_GROUP.replaceAll(/[.+]/g, String.raw`\$&`)}`;
const locale = '(?:/[a-z]{2})?';
const query = String.raw`\?(\S+)$`;

/** Below the scheme, after the web site's language and a slash, both of which may be missing. */
const below = (path: string) => new RegExp(`${start}${locale}/?${path}`);
const strictlyBelow = (path: string) => new RegExp(`${start}${locale}/${path}`);
const afterSlash = (path: string) => new RegExp(`${start}/(?:[a-z]{2})?/?${path}`);

/** The first row that fits decides. */
const rows: [RegExp, (parts: Parts, link: string) => DeepLinkMatch][] = [
  [strictlyBelow('p/post/([^/]+)$'), fromSlug(DeepLinkTypes.POST_DETAIL, 'postId')],
  [strictlyBelow('p/article/([^/]+)$'), fromSlug(DeepLinkTypes.ARTICLE_DETAIL, 'articleId')],
  [below(`posts/${id}$`), post],
  [below(`posts/${id}${query}`), post],
  [below(`article/${id}${query}`), article],
  [below('communities/?discover$'), plain(DeepLinkTypes.DISCOVER_COMMUNITIES)],
  [
    new RegExp(String.raw`/communities/${id}/groups/${id}(?:\?([^#]*)|(?:/([^/]+))?(?:/([^/]+))?)$`),
    place(true),
  ],
  [new RegExp(String.raw`/communities/${id}(?:\?([^#]*)|(?:/([^/?]+)(?:/(\S+))?)?)$`), place(false)],
  [below(`series/${id}$`), ([seriesId]) => ({ type: DeepLinkTypes.SERIES_DETAIL, seriesId })],
  [below(`article/${id}$`), article],
  [below(`confirm-user${query}`), withQuery(DeepLinkTypes.CONFIRM_USER)],
  [afterSlash(String.raw`ref/([^?]+)\?type=([^&]+)`), invitation],
  [afterSlash(String.raw`ref/(\S+)$`), ([referralCode]) => ({ type: DeepLinkTypes.REFERRAL, referralCode })],
  [/\/users\/([^/]+)(?:\/([^/]+)\/?)?$/, user],
  [below(`reset-password${query}`), withQuery(DeepLinkTypes.RESET_PASSOWRD)],
  [below('settings/notifications/advanced'), plain(DeepLinkTypes.NOTIFICATION_ADVANCED_SETTINGS)],
  [below('settings/notifications'), plain(DeepLinkTypes.NOTIFICATION_SETTINGS)],
  [below('settings/?blocking$'), plain(DeepLinkTypes.USER_BLOCKING)],
  [below(`notifications/maintenance${query}`), notification(DeepLinkTypes.NOTI_MAINTENANCE)],
  [below(`notifications/changelogs${query}`), notification(DeepLinkTypes.NOTI_CHANGE_LOGS)],
  [below(`notifications/quiz${query}`), notification(DeepLinkTypes.PREVIEW_DRAFT_QUIZ_NOTIFICATION)],
  [
    strictlyBelow(String.raw`notifications/invitation\?(.*)`),
    notification(DeepLinkTypes.NOTIFICATION_SHOW_GROUP_INVITATION),
  ],
  [
    strictlyBelow(String.raw`notifications/report-comment\?(.*)`),
    notification(DeepLinkTypes.COMMENT_REPORTED_DETAIL),
  ],
  [
    strictlyBelow(String.raw`notifications/message\?(.*)`),
    notification(DeepLinkTypes.PREVIEW_REPORTED_MESSAGE),
  ],
  [
    strictlyBelow(String.raw`notifications/report-action\?(.*)`),
    notification(DeepLinkTypes.NOTIFICATION_SHOW_REPORT_CONTENT, { type: 'feed_update_report_action' }),
  ],
  [below('settings/privacy'), plain(DeepLinkTypes.PRIVACY)],
  [afterSlash('settings/security'), plain(DeepLinkTypes.SETTINGS_SECURITY)],
  [strictlyBelow(`admin-panel/${id}(?:/.*)?$`), plain(DeepLinkTypes.UNSUPPORT_FEATURE)],
  [strictlyBelow('wallet-detail'), plain(DeepLinkTypes.WALLET_DETAIL)],
  [new RegExp(`${start}/check-account$`), plain(DeepLinkTypes.COMPLETE_BASIC_INFO)],
  [strictlyBelow('sign-up'), entry(DeepLinkTypes.SIGN_UP)],
  [strictlyBelow('login'), entry(DeepLinkTypes.LOGIN)],
  [new RegExp(start), plain(DeepLinkTypes.NEWSFEED)],
];

/** Finds the target of a link; null when it is none of the app's. */
export function matchDeepLink(url?: string | null): DeepLinkMatch | null {
  if (!url) return null;
  const link = toAppLink(url);
  for (const [form, match] of rows) {
    const found = form.exec(link);
    if (found) return match(found.slice(1), link);
  }
  return null;
}
