import { getEnv } from '../../../config/env';
import { buildMediaEmbedLink, isInIframe, isNeedToFakeRefererHeader } from './mediaEmbed';

const escaped = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;');

const pageAround = (address: string) =>
  `<!DOCTYPE html><meta name="viewport" content="width=device-width, initial-scale=1">
<iframe src="${escaped(address)}" allow="autoplay; fullscreen; picture-in-picture" frameborder="0"
style="position:absolute;top:0;left:0;width:100%;height:100%"></iframe>`;

/** What the player loads for a link. A page of ours names who embeds by its own address. */
export function playerSource(link: string) {
  const address = buildMediaEmbedLink(link);
  const referer = isNeedToFakeRefererHeader(link) ? `https://${getEnv('SELF_DOMAIN')}/` : undefined;
  if (isInIframe(link)) return { html: pageAround(address), baseUrl: referer };
  return { uri: address, headers: referer ? { Referer: referer } : undefined };
}
