import { PixelRatio } from 'react-native';

import type { MediaImage, MediaVideo } from '../../api/contentTypes';
import { getImageOrientation, IMAGE_MAX_WIDTH } from '../../baseComponents/Image/displaySize';

export const MAX_VIDEO_HEIGHT = 400;
export const MAX_VIDEO_WIDTH = IMAGE_MAX_WIDTH;

/** The file extension in an address. Streams often have none. */
export function getVideoExtention(src: unknown) {
  const dot = typeof src === 'string' ? src.lastIndexOf('.') : -1;
  return dot > 0 ? (src as string).slice(dot + 1) || 'm3u8' : 'm3u8';
}

/** The video of a provider's page, where the page is one we know how to embed. */
export function parseVideoUrl(src: string) {
  const id =
    /^(?:https?:)?\/\/(?:www\.|m\.|music\.)?(?:youtube(?:-nocookie)?\.com\/(?:watch\?(?:.*&)?v=|embed\/|shorts\/|live\/|v\/)|youtu\.be\/)([\w-]{11})/i.exec(
      src,
    )?.[1];
  return id ? { provider: 'youtube', id } : undefined;
}

export function getAutoplayUrl(url: string) {
  if (url.includes('autoplay=1')) return url;
  if (url.includes('autoplay=0')) return url.replace('autoplay=0', 'autoplay=1');
  return `${url}${url.includes('?') ? '&' : '?'}autoplay=1`;
}

export const getVideoOrientation = ({ width = 0, height = 0 }: MediaVideo) =>
  getImageOrientation({ width: width || 1, height: height || 1 });

export function getVideoWidthHeightDisplay(video: MediaVideo) {
  const { width, height } = video;
  const ratio = width && height ? width / height : 1;
  switch (getVideoOrientation(video)) {
    case 'landscape':
      return { videoWidth: MAX_VIDEO_WIDTH, videoHeight: MAX_VIDEO_WIDTH / ratio };
    case 'portrait':
      return {
        videoWidth: Math.min(MAX_VIDEO_HEIGHT * ratio, MAX_VIDEO_WIDTH),
        videoHeight: MAX_VIDEO_HEIGHT,
      };
    case 'square':
      return { videoWidth: MAX_VIDEO_WIDTH, videoHeight: MAX_VIDEO_WIDTH };
  }
}

export interface PosterInfo extends Partial<MediaImage> {
  videoWidth: number;
  videoHeight: number;
}

/** The smallest still picture that fills the video's place on this screen. */
export function getVideoPosterInfo(video: MediaVideo): PosterInfo {
  const { thumbnails = [] } = video;
  if (!thumbnails.length) return { url: '', videoWidth: 0, videoHeight: 0 };
  const size = getVideoWidthHeightDisplay(video);
  const needed = Math.round(size.videoWidth * PixelRatio.get());
  const byWidth = thumbnails.toSorted((a, b) => (a.width ?? 0) - (b.width ?? 0));
  return { ...(byWidth.find(({ width = 0 }) => width > needed) ?? byWidth.at(-1)), ...size };
}

interface Filmed {
  type?: string;
  media?: { videos?: MediaVideo[] };
}

export const getThumbnailUrlsForPreloadThumbnailsOnNewsFeed = (contents: Filmed | Filmed[]) =>
  [contents]
    .flat()
    .flatMap(({ type, media }) => (type === 'POST' ? (media?.videos?.[0]?.thumbnails ?? []) : []))
    .map(({ url }) => url);
