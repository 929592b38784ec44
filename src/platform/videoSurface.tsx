import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { type Ref, useImperativeHandle } from 'react';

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

const reportInterval = 0.5;

/** A player takes any address, and tells afterwards what came of it. */
const load = (player: VideoPlayer, address: string) =>
  new Promise<void>((resolve, reject) => {
    const listener = player.addListener('statusChange', ({ status, error }) => {
      if (status !== 'readyToPlay' && status !== 'error') return;
      listener.remove();
      if (status === 'error') reject(new Error(error?.message));
      else resolve();
    });
    player.replaceAsync(address).catch((error: Error) => {
      listener.remove();
      reject(error);
    });
  });

/** Plays one video with the phone's own player. Nothing is fetched before it is told to load. */
export function VideoSurface({
  ref,
  contentFit = 'contain',
  isLooping = false,
  hasControls = true,
  onStatus,
  style,
  testID,
}: VideoSurfaceProps) {
  const player = useVideoPlayer(null, (created) => {
    created.loop = isLooping;
    created.timeUpdateEventInterval = reportInterval;
    created.audioMixingMode = 'doNotMix';
  });
  const report = () =>
    onStatus?.({
      isLoaded: player.status === 'readyToPlay',
      isPlaying: player.playing,
      durationMillis: player.duration * 1000,
      positionMillis: player.currentTime * 1000,
    });
  useEventListener(player, 'timeUpdate', report);
  useEventListener(player, 'playingChange', report);

  useImperativeHandle(ref, () => ({
    load: (address) => load(player, address),
    play: () => player.play(),
    pause: () => player.pause(),
    seek: (positionMillis) => {
      player.currentTime = positionMillis / 1000;
    },
    isPlaying: () => player.playing,
  }));
  return (
    <VideoView
      player={player}
      nativeControls={hasControls}
      contentFit={contentFit}
      style={style}
      testID={testID}
    />
  );
}
