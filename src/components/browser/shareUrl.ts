import { Platform } from 'react-native';

import { links } from '../../platform/links';
import { openLink } from './openLink';

const pages = {
  facebook: (link: string) => `https://www.facebook.com/sharer/sharer.php?u=${link}`,
  twitter: (link: string) => `https://twitter.com/intent/tweet?url=${link}`,
  linkedin: (link: string) => `https://www.linkedin.com/sharing/share-offsite/?url=${link}`,
  telegram: (link: string) => `https://t.me/share/url?url=${link}`,
};
export type SharePlatform = keyof typeof pages;

/** The page of a network on which a member tells others about a link. */
const getSharePage = (platform: SharePlatform, link: string) => pages[platform](encodeURIComponent(link));

/** Tells the website from where its readers came. */
export function addSourceQueryParameter(link: string, source: string) {
  const url = new URL(link);
  url.searchParams.set('source', source);
  return url.toString();
}

/** Lets a member tell others about a link on a network. On iPhones Facebook's own app comes before its page. */
export async function shareUrl(platform: SharePlatform, link: string) {
  const page = getSharePage(platform, link);
  if (platform !== 'facebook' || Platform.OS !== 'ios') return openLink(page);
  await links.open(`fb://share?link=${encodeURIComponent(link)}`).catch(() => openLink(page));
}
