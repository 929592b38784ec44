import { type ImageStyle, PixelRatio, StyleSheet } from 'react-native';

/** The widths, in device pixels, in which the image service keeps a picture. */
export const OrveImageSizes = [
  16, 32, 48, 64, 96, 128, 256, 384, 640, 750, 828, 1080, 1200, 1920, 2048, 3840,
] as const;

type SourceRecord = { uri?: string; [field: string]: unknown };
export type ImageSource = number | string | SourceRecord | ImageSource[] | null | undefined;

/** The next width above; nothing for a width that none exceeds, or that isn't a number. */
export const getImageSizeSupported = (width?: number) =>
  width ? OrveImageSizes.find((size) => size > width) : undefined;

const isRemote = (uri: unknown): uri is string => typeof uri === 'string' && /^http/i.test(uri);

function sized(uri: string, width?: number, isMaxSize?: boolean) {
  const size = isMaxSize ? OrveImageSizes.at(-1) : getImageSizeSupported(width);
  return size ? `${uri}${uri.includes('?') ? '&' : '?'}width=${size}` : uri;
}

/** What to show for a source: a remote picture in the width that the screen needs. */
export function formatSource(source: ImageSource, width?: number, isMaxSize?: boolean): ImageSource {
  if (!source) return {};
  if (typeof source === 'string') {
    if (/^data:/i.test(source)) return { uri: source };
    return isRemote(source) ? { uri: sized(source, width, isMaxSize) } : source;
  }
  if (typeof source === 'object' && !Array.isArray(source) && isRemote(source.uri)) {
    return { ...source, uri: sized(source.uri, width, isMaxSize) };
  }
  return source;
}

export const getWidthStyle = (style: unknown) => StyleSheet.flatten(style as ImageStyle)?.width;

/** A width of the layout in the device's pixels; nothing for percentages. */
export const pixelsOf = (width: unknown) =>
  typeof width === 'number' ? PixelRatio.getPixelSizeForLayoutSize(width) : undefined;
