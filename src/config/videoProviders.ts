export type Provider = 'YOUTUBE' | 'VIMEO' | 'DAILYMOTION' | 'YOUKU' | 'COUB' | 'PUBLIT' | 'ADILO';

interface VideoProvider {
  /** Links to these, and to what stands below them, are the provider's. */
  domains: string[];
  /** What its players' addresses begin with. Without one, a link is its own player. */
  embedBase?: string;
  /** Plays only within a page. */
  isInIframe?: boolean;
  /** Refuses to be embedded by nobody. */
  asksWhoEmbeds?: boolean;
}

/** Whose videos articles can play. */
export const MediaSourceSupported: Record<Provider, VideoProvider> = {
  YOUTUBE: {
    domains: ['youtube.com', 'youtu.be'],
    embedBase: 'https://www.youtube.com/embed',
    asksWhoEmbeds: true,
  },
  VIMEO: { domains: ['vimeo.com'], embedBase: 'https://player.vimeo.com/video', asksWhoEmbeds: true },
  DAILYMOTION: {
    domains: ['dailymotion.com', 'dai.ly'],
    embedBase: 'https://www.dailymotion.com/embed/video',
    isInIframe: true,
  },
  YOUKU: { domains: ['youku.com'], embedBase: 'https://player.youku.com/embed', isInIframe: true },
  COUB: { domains: ['coub.com'], embedBase: 'https://coub.com/embed', isInIframe: true },
  PUBLIT: { domains: ['publit.io'], isInIframe: true, asksWhoEmbeds: true },
  ADILO: { domains: ['adilo.bigcommand.com'], asksWhoEmbeds: true },
};
