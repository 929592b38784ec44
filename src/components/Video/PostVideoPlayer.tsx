import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { MediaVideo } from '../../api/contentTypes';
import { deviceEvents } from '../../platform/deviceEvents';
import type { VideoStatus } from '../../platform/videoSurface';
import { PLAY_VIDEO, SHOULD_PAUSE_VIDEO, STOP_ALL_VIDEO, useViewableVideoPosition } from './feedVideos';
import type { VideoHandle } from './FileVideo';
import { getVideoPosterInfo } from './videoHelpers';
import { VideoPlayer } from './VideoPlayer';

/** Milliseconds. Who has watched this much, or a shorter video to its end, has seen the content. */
const checkpoint = 5000;
const end = 100;

interface PostVideoPlayerProps {
  data: MediaVideo;
  postId?: string;
  onWatchCheckPoint?: () => void;
  onPressClose?: () => void;
}

/** The video of a card. One plays at a time, and none out of sight. Another one begins anew, also in the same row. */
export const PostVideoPlayer = (props: PostVideoPlayerProps) => (
  <Player key={`video_item_${props.postId} ${props.data.id}`} {...props} />
);

function Player({ data, postId, onWatchCheckPoint, onPressClose }: PostVideoPlayerProps) {
  const { id, url, thumbnails = [] } = data;
  const box = useRef<ComponentRef<typeof View>>(null);
  const video = useRef<VideoHandle>(null);
  const wasPlaying = useRef(false);
  const wasSeen = useRef(false);
  const getMinMaxViewablePosition = useViewableVideoPosition();

  const pauseFor = useEffectEvent((playing?: string) => {
    if (playing && playing !== id && wasPlaying.current) void video.current?.pause();
  });
  const pauseOutOfSight = useEffectEvent((kind: string) => {
    const band = wasPlaying.current && getMinMaxViewablePosition(kind);
    if (!band) return;
    box.current?.measureInWindow((_, y, __, height) => {
      if (y >= band.maxViewableYAxis || y + height <= band.minViewableYAxis) void video.current?.pause();
    });
  });
  useEffect(() => {
    const stops = [
      deviceEvents.on<string>(PLAY_VIDEO, pauseFor),
      deviceEvents.on<string>(SHOULD_PAUSE_VIDEO, pauseOutOfSight),
      deviceEvents.on(STOP_ALL_VIDEO, () => void video.current?.pause()),
    ];
    return () => stops.forEach((stop) => stop());
  }, [id]);

  const onStatus = ({ isLoaded, isPlaying, durationMillis, positionMillis }: VideoStatus) => {
    const isAtEnd = isLoaded && durationMillis > 0 && durationMillis - positionMillis <= end;
    if (isPlaying && !wasPlaying.current) deviceEvents.emit(PLAY_VIDEO, id);
    wasPlaying.current = isPlaying;
    const hasSeen = durationMillis > checkpoint ? positionMillis >= checkpoint : isAtEnd;
    if (hasSeen && !wasSeen.current && postId) {
      wasSeen.current = true;
      onWatchCheckPoint?.();
    }
    if (isAtEnd) void video.current?.resetVideoPosition();
  };

  if (!url && !thumbnails.length) return null;
  return (
    <View ref={box} collapsable={false}>
      <VideoPlayer
        testID="video_player"
        videoRef={video}
        src={url}
        posterInfo={getVideoPosterInfo(data)}
        onStatus={onStatus}
        onPressClose={onPressClose}
      />
    </View>
  );
}
