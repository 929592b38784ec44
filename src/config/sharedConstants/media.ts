/**
 * Holds the codes for media: kinds, processing states, image purposes and GIF variants. Values
 * differ from their keys, at least in case, so compare with the constants.
 */
export const MEDIA_TYPE = {
  VIDEO: 'video',
  IMAGE: 'image',
  FILE: 'file',
} as const;

/**
 * Mixed spellings: COMPLETED is 'DONE' and FAILED is 'ERROR', while the two earlier states are
 * lower case.
 */
export const MEDIA_PROCESS_STATUS = {
  WAITING_PROCESS: 'waiting_process',
  PROCESSING: 'processing',
  COMPLETED: 'DONE',
  FAILED: 'ERROR',
} as const;

export const IMAGE_RESOURCE = {
  POST_CONTENT: 'post:content',
  ARTICLE_COVER: 'article:cover',
  SERIES_COVER: 'series:cover',
  COMMENT_CONTENT: 'comment:content',
  ARTICLE_CONTENT: 'article:content',
} as const;

export const GIF_TYPE = {
  ORIGINAL: 'original',
  PREVIEW_GIF: 'preview_gif',
  PREVIEW_WEBP: 'preview_webp',
} as const;

export const GIF_RATE = {
  G: 'g',
  PG: 'pg',
  PG13: 'pg-13',
  R: 'r',
} as const;

export const VIDEO_STATUS = {
  SUCCESSFUL: 'successful',
  FAILED: 'failed',
} as const;
