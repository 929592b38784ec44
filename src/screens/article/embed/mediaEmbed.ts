import { MediaSourceSupported, type Provider } from '../../../config/videoProviders';

function parse(link: string) {
  try {
    const url = new URL(link);
    return /^https?:$/.test(url.protocol) ? url : undefined;
  } catch {
    return undefined;
  }
}

const isAt = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);

function providerOf(link: string) {
  const host = parse(link)?.hostname.toLowerCase();
  const found = Object.entries(MediaSourceSupported).find(
    ([, { domains }]) => host && domains.some((domain) => isAt(host, domain)),
  );
  return found && { name: found[0] as Provider, ...found[1] };
}

export const isMediaSourceSupported = (link: string) => Boolean(providerOf(link));
export const isInIframe = (link: string) => Boolean(providerOf(link)?.isInIframe);
export const isNeedToFakeRefererHeader = (link: string) => Boolean(providerOf(link)?.asksWhoEmbeds);

function videoIdOf({ pathname, searchParams }: URL, provider: Provider) {
  const [id = ''] = pathname.split('/').filter(Boolean).slice(-1);
  if (provider === 'YOUTUBE') return searchParams.get('v') || id;
  return provider === 'YOUKU' ? id.replace(/^id_/, '').replace(/\.html$/, '') : id;
}

/** Where the video of a link plays. Other links stay as they are; one that can't be read leads nowhere. */
export function buildMediaEmbedLink(link: string) {
  const provider = providerOf(link);
  const url = parse(link);
  if (!provider || !url) return link;
  if (!provider.embedBase) return link.replace(/^http:/i, 'https:');
  let id = videoIdOf(url, provider.name);
  try {
    id = decodeURIComponent(id);
  } catch {
    // It only looked like it was encoded.
  }
  return `${provider.embedBase}/${encodeURIComponent(id)}`;
}
