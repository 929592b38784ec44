import type { ContentRecord, PostType } from '../../api/contentTypes';
import { getEnv } from '../../config/env';
import { PREFIX_URL } from '../../config/linkPrefixes';
import { generateLink, LinkGeneratorTypes } from '../../utils/shareLinks';

const privateKinds = {
  POST: LinkGeneratorTypes.POST,
  ARTICLE: LinkGeneratorTypes.ARTICLE,
  SERIES: LinkGeneratorTypes.SERIRES,
} satisfies Record<PostType, string>;

export const getCopyLinkType = (type?: PostType) => (type ? privateKinds[type] : undefined);

export function getPrivateLink({ id, type }: Partial<ContentRecord>) {
  const kind = getCopyLinkType(type);
  return kind ? generateLink(kind, id) : '';
}

const publicPaths: Partial<Record<PostType, string>> = { POST: 'post', ARTICLE: 'article' };

/** The page that search engines and guests read; nothing when there is none. */
export function getSharableLinkSEO({ type, slugSeo }: Partial<ContentRecord>) {
  const path = type && publicPaths[type];
  return path && slugSeo
    ? `${PREFIX_URL}${getEnv('SELF_DOMAIN')}/p/${path}/${encodeURIComponent(slugSeo)}`
    : '';
}
