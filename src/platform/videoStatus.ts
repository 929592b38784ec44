import type { Ref } from 'react';

/** Times are in milliseconds. */
export interface VideoStatus {
  isLoaded: boolean;
  isPlaying: boolean;
  durationMillis: number;
  positionMillis: number;
}

export interface VideoSurfaceHandle {
  load: (address: string) => Promise<void>;
  play: () => void;
  pause: () => void;
  seek: (positionMillis: number) => void;
  isPlaying: () => boolean;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoSurfaceHandle>;
  contentFit?: 'contain' | 'cover' | 'fill';
  isLooping?: boolean;
  /** Shown until the video plays, where the platform can. */
  poster?: string;
  /** The platform's own controls; there are none before a video is loaded. */
  hasControls?: boolean;
  /** Comes a few times a second while the video plays. */
  onStatus?: (status: VideoStatus) => void;
  style?: object;
  testID?: string;
}
