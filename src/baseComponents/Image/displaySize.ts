import { columnWidth, scaleCoverHeight } from '../dimension';
import { spacingV45 } from '../v4.5/tokens';
import { formatSource, pixelsOf } from './formatSource';

export const PADDING_EGDE = spacingV45.large;
export const IMAGE_MAX_WIDTH = columnWidth - 2 * PADDING_EGDE;
export const IMAGE_PORTRAIT_MAX_HEIGHT = 400;
export const IMAGE_MAX_HEIGHT_SLIDE = 240;
export const IMAGE_MAX_WIDTH_SLIDE = IMAGE_MAX_WIDTH - 40;
export const IMAGE_SLIDE_SEPARATOR = spacingV45.small;
export const IMAGE_MAX_WIDTH_COMMENT = 177;
export const IMAGE_MAX_HEIGHT_COMMENT = 265;
export const COVER_ARTICLE_WIDTH = IMAGE_MAX_WIDTH;
export const COVER_HEIGHT = scaleCoverHeight(IMAGE_MAX_WIDTH);

export const ImageOrientation = { Landscape: 'landscape', Portrait: 'portrait', Square: 'square' } as const;

interface Sized {
  width?: number;
  height?: number;
}
interface Picture extends Sized {
  url?: string;
}

export const getImageRatio = ({ width, height }: Sized = {}) => Number(width) / Number(height);

export function getImageOrientation({ width, height }: Sized = {}) {
  if (!width || !height || width === height) return ImageOrientation.Square;
  return width > height ? ImageOrientation.Landscape : ImageOrientation.Portrait;
}

export function getImageSizeDisplaySingle(image?: Sized) {
  const ratio = getImageRatio(image);
  switch (getImageOrientation(image)) {
    case 'landscape':
      return { width: IMAGE_MAX_WIDTH, height: IMAGE_MAX_WIDTH / ratio };
    case 'portrait':
      return {
        width: Math.min(IMAGE_PORTRAIT_MAX_HEIGHT * ratio, IMAGE_MAX_WIDTH),
        height: IMAGE_PORTRAIT_MAX_HEIGHT,
      };
    case 'square':
      return { width: IMAGE_MAX_WIDTH, height: IMAGE_MAX_WIDTH };
  }
}

export function getImageSizeDisplaySingleInComment(image?: Sized) {
  const width = IMAGE_MAX_WIDTH_COMMENT;
  return getImageOrientation(image) === 'square'
    ? { width, height: width }
    : { width, height: Math.min(width / getImageRatio(image), IMAGE_MAX_HEIGHT_COMMENT) };
}

export function getImageSizeDisplayInSlide(image?: Sized) {
  const height = IMAGE_MAX_HEIGHT_SLIDE;
  return getImageOrientation(image) === 'square'
    ? { width: height, height }
    : { width: Math.min(height * getImageRatio(image), IMAGE_MAX_WIDTH_SLIDE), height };
}

/** A size as a style that still fits after the window has become narrower. */
export const fitted = ({ width, height }: { width: number; height: number }) =>
  ({ width, maxWidth: '100%', aspectRatio: width / height }) as const;

/** Covers fill their card, whatever width it has by now. */
export const coverStyle = {
  ...fitted({ width: COVER_ARTICLE_WIDTH, height: COVER_HEIGHT }),
  minWidth: '100%',
} as const;

/** Where a slide comes to rest for each of its pictures. */
export function getOffsetImagesDisplayInSlide(images: Sized[] = []) {
  let offset = 0;
  return images.map((_, place) => {
    if (place > 0) {
      const gap = place === 1 ? PADDING_EGDE : IMAGE_SLIDE_SEPARATOR;
      offset += getImageSizeDisplayInSlide(images[place - 1]).width + gap;
    }
    return offset;
  });
}

interface Illustrated {
  type?: string;
  coverMedia?: Picture | null;
  media?: { images?: Picture[] };
}

const addressOf = (url: string | undefined, width: number) =>
  (formatSource(url, pixelsOf(width)) as { uri?: string }).uri;

/** The addresses that the cards of these contents will ask for, so that they can be fetched ahead. */
export const getImageUrlsForPreloadImagesOnNewsFeed = (contents: Illustrated | Illustrated[]) =>
  [contents]
    .flat()
    .flatMap(({ type, coverMedia, media }) => {
      if (type === 'ARTICLE' || type === 'SERIES') return [addressOf(coverMedia?.url, COVER_ARTICLE_WIDTH)];
      const images = media?.images ?? [];
      const size = images.length === 1 ? getImageSizeDisplaySingle : getImageSizeDisplayInSlide;
      return images.map((image) => addressOf(image.url, size(image).width));
    })
    .filter((url) => url !== undefined);
