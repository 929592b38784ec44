import type { ContentRecord, MediaImage } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { beginningOf } from '../../utils/cutText';
import { escapeMarkDown } from '../../utils/escapeMarkDown';

/** What search engines show of a page. */
export const MAX_TITLE_LENGTH = 64;
export const MAX_DESCRIPTION_LENGTH = 160;

/** How a member edits the public page of a content. */
export interface SEOFormValues {
  title: string;
  description: string;
  images: MediaImage[];
}

export const DEFAULT_FORM_VALUES: SEOFormValues = { title: '', description: '', images: [] };

/** What the content itself offers for its page. */
export function getDefaultValues({
  type,
  title,
  summary,
  content,
  coverMedia,
  media,
}: Partial<ContentRecord> = {}): SEOFormValues {
  const isArticle = type === 'ARTICLE';
  const text = type === 'POST' ? escapeMarkDown(content) : '';
  const picture = isArticle ? coverMedia : media?.images?.[0];
  return {
    title: beginningOf((isArticle ? title : text) ?? '', MAX_TITLE_LENGTH),
    description: beginningOf((isArticle ? summary : text) ?? '', MAX_DESCRIPTION_LENGTH),
    images: picture ? [picture] : [],
  };
}

/** The values with which the form begins: those of the page, if there is one. Rejects when nobody knows them. */
export async function initDefaultValuesForm(content: ContentRecord): Promise<SEOFormValues> {
  if (!content.isPublishedSeo) return getDefaultValues(content);
  const { data } = await streamApi.getSEOContent(content.id);
  if (!data) throw new Error('The answer holds no publication.');
  const { title = '', description = '', metadata } = data;
  return { title, description, images: metadata?.images ?? [] };
}
