/*
 * Builds links to the web site and into the chat from configured prefixes and domains. For
 * contents and communities a table pairs each link type with a path and one of two query writers;
 * group links use the plain writer. The domains are read at each call, not when the module loads.
 */
import { getEnv } from '../config/env';
import { chatSchemes, PREFIX_URL } from '../config/linkPrefixes';
import { toSnakeCase } from './keyCase';

export const LinkGeneratorTypes = {
  POST: 'LINK_POST',
  COMMENT_POST: 'LINK_COMMENT_POST',
  COMMENT_ARTICLE: 'LINK_COMMENT_ARTICLE',
  COMMUNITY: 'LINK_COMMUNITY',
  SERIRES: 'LINK_SERIRES',
  ARTICLE: 'LINK_ARTICLE',
} as const;
type LinkGeneratorType = (typeof LinkGeneratorTypes)[keyof typeof LinkGeneratorTypes];

type Params = Record<string, string | number | boolean | null | undefined>;

/** Nothing is encoded: the platform's site reads the values as they stand. */
const written = (pairs: [string, Params[string]][]) =>
  pairs.length ? `?${pairs.map(([name, value]) => `${name}=${value}`).join('&')}` : '';
/**
 * Keeps names as given and drops no pair: { a: 0 } gives "?a=0".
 */
const formatParams = (params: Params = {}) => written(Object.entries(params));
const formatParamsVer2 = (params: Params = {}) =>
  written(Object.entries(toSnakeCase(params) as Params).filter(([, value]) => value));

/**
 * Links to comments use the second writer, which passes the params through toSnakeCase and leaves
 * out falsy values, 0 and false among them.
 */
const paths: Record<LinkGeneratorType, [path: string, format: typeof formatParams]> = {
  LINK_POST: ['posts', formatParams],
  LINK_COMMENT_POST: ['posts', formatParamsVer2],
  LINK_COMMENT_ARTICLE: ['article', formatParamsVer2],
  LINK_COMMUNITY: ['communities', formatParams],
  LINK_SERIRES: ['series', formatParams],
  LINK_ARTICLE: ['article', formatParams],
};

const website = () => `${PREFIX_URL}${getEnv('SELF_DOMAIN')}`;

/** The link under which others find a content, a comment or a community. */
export function generateLink(type: LinkGeneratorType, id = '', params?: Params) {
  // An unknown type, or an inherited name such as "constructor", gives an empty text; without this
  // check the destructuring below would throw.
  if (!Object.hasOwn(paths, type)) return '';
  const [path, format] = paths[type];
  // An omitted id leaves the slash at the end, as in "/posts/".
  return `${website()}/${path}/${id}${format(params)}`;
}

export const getGroupLink = (group: { communityId: string; groupId: string; params?: Params }) =>
  `${website()}/communities/${group.communityId}/groups/${group.groupId}${formatParams(group.params)}`;

export const getChatDomain = () => `${PREFIX_URL}${getEnv('CHAT_DOMAIN')}/`;

/**
 * The team follows the prefix directly, so the prefix has to bring its own separator.
 */
export const formatChannelLink = (team: string, channel: string) =>
  `${chatSchemes.FULL_DEEPLINK}${team}/channels/${channel}`;

export const formatDMLink = (team: string, username: string) =>
  `${chatSchemes.FULL_DEEPLINK}${team}/messages/@${username}`;
