import { buildMediaEmbedLink } from './mediaEmbed';

/** A browser's web view is a frame already, and names the page around it by itself. */
export const playerSource = (link: string) => ({ uri: buildMediaEmbedLink(link) });
