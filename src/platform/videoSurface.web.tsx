import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import type { VideoSurfaceProps } from './videoSurface';

/** Plays one video with the browser's own player. Nothing is fetched before it is told to load. */
export function VideoSurface({
  ref,
  contentFit = 'contain',
  isLooping = false,
  poster,
  hasControls = true,
  onStatus,
  style,
  testID,
}: VideoSurfaceProps) {
  const video = useRef<HTMLVideoElement>(null);
  const report = () => {
    const { readyState = 0, paused = true, duration = 0, currentTime = 0 } = video.current ?? {};
    onStatus?.({
      isLoaded: readyState > 0,
      isPlaying: !paused,
      durationMillis: (duration || 0) * 1000,
      positionMillis: currentTime * 1000,
    });
  };
  useImperativeHandle(ref, () => ({
    load: (address) =>
      new Promise<void>((resolve, reject) => {
        const element = video.current;
        if (!element) return reject(new Error('the player is gone'));
        element.addEventListener('loadedmetadata', () => resolve(), { once: true });
        element.addEventListener('error', () => reject(new Error('the video could not be loaded')), {
          once: true,
        });
        element.src = address;
        element.load();
      }),
    play: () => void video.current?.play().catch(() => undefined),
    pause: () => video.current?.pause(),
    seek: (positionMillis) => {
      if (video.current) video.current.currentTime = positionMillis / 1000;
    },
    isPlaying: () => Boolean(video.current && !video.current.paused),
  }));
  return (
    <video
      ref={video}
      data-testid={testID}
      controls={hasControls}
      loop={isLooping}
      playsInline
      preload="none"
      poster={poster || undefined}
      onTimeUpdate={report}
      onPlay={report}
      onPause={report}
      style={{ objectFit: contentFit, ...StyleSheet.flatten(style) }}
    />
  );
}
