import { normalizeProtocol, removeProtocol } from './links';

export const ChatLinkTypes = {
  CHANNEL: 'channel',
  DMCHANNEL: 'dmchannel',
  GROUPCHANNEL: 'groupchannel',
  PERMALINK: 'permalink',
  OTHER: 'other',
  PLUGIN: 'plugin',
} as const;

/** Stands in a link in place of a team's name and leads to whatever team the post belongs to. */
export const PERMALINK_GENERIC_TEAM_NAME_REDIRECT = '_redirect';

/** The paths behind the chat server's address. The first pattern that fits decides. */
const paths = [
  { type: ChatLinkTypes.CHANNEL, pattern: /^\/(?<teamName>[^/]+)\/channels\/(?<channelName>\S+)/ },
  { type: ChatLinkTypes.PERMALINK, pattern: /^\/(?<teamName>[^/]+)\/pl\/(?<postId>\w+)/ },
  { type: ChatLinkTypes.DMCHANNEL, pattern: /^\/(?<teamName>[^/]+)\/messages\/@(?<userName>\S+)/ },
  { type: ChatLinkTypes.GROUPCHANNEL, pattern: /^\/(?<teamName>[^/]+)\/messages\/(?<id>\S+)/ },
  { type: ChatLinkTypes.PLUGIN, pattern: /^\/plugins\/(?<id>[^/]+)\/\S+/ },
];

export type ChatLink = { type: (typeof paths)[number]['type'] } & Partial<
  Record<'teamName' | 'channelName' | 'postId' | 'userName' | 'id', string>
>;

/** Where in the chat a link leads. One without a host belongs to the chat server, one with another host leads nowhere. */
export function matchChatLink(url?: string, serverUrl?: string, siteUrl?: string): ChatLink | undefined {
  const base = removeProtocol(serverUrl || siteUrl);
  if (!url || !base) return undefined;
  const address = removeProtocol(url);
  const path = address.startsWith(base) ? address.slice(base.length) : url;
  for (const { type, pattern } of paths) {
    const found = pattern.exec(path);
    if (found) return { type, ...found.groups };
  }
  return undefined;
}

export async function getURLAndMatch(href: string, serverUrl?: string, siteUrl?: string) {
  const url = normalizeProtocol(href);
  return url ? { url, match: matchChatLink(url, serverUrl, siteUrl) } : {};
}
