import { useIsFocused } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { scaleCoverHeight } from '../../baseComponents/dimension';
import { Icon } from '../../baseComponents/Icon/Icon';
import { fitted } from '../../baseComponents/Image/displaySize';
import { Image } from '../../baseComponents/Image/Image';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { type VideoStatus, VideoSurface, type VideoSurfaceHandle } from '../../platform/videoSurface';
import type { PosterInfo } from './videoHelpers';

export interface VideoHandle {
  play: () => Promise<void>;
  pause: () => Promise<void>;
  resetVideoPosition: () => Promise<void>;
  isVideoPlaying: () => Promise<boolean>;
}

export interface FileVideoProps {
  src?: string;
  posterInfo?: PosterInfo;
  videoRef?: Ref<VideoHandle>;
  isLooping?: boolean;
  resizeMode?: 'contain' | 'cover' | 'fill';
  onPressClose?: () => void;
  onStatus?: (status: VideoStatus) => void;
  testID?: string;
}

/** A video that the device plays itself. It is fetched when the member starts it. */
export function FileVideo({
  src,
  posterInfo,
  videoRef,
  isLooping = false,
  resizeMode = 'contain',
  onPressClose,
  onStatus,
  testID,
}: FileVideoProps) {
  const t = useT();
  const surface = useRef<VideoSurfaceHandle>(null);
  const [state, setState] = useState<'idle' | 'loading' | 'loaded'>('idle');
  const isFocused = useIsFocused();
  // A video counts as playing from the moment it is started, though it still has to load.
  const isStarting = useRef(false);
  const setStarting = (isPlaying: boolean) => {
    if (isStarting.current === isPlaying) return;
    isStarting.current = isPlaying;
    onStatus?.({ isLoaded: false, isPlaying, durationMillis: 0, positionMillis: 0 });
  };

  const play = async () => {
    if (!surface.current || !src) return;
    if (state === 'loaded') return surface.current.play();
    setStarting(true);
    if (state === 'loading') return;
    setState('loading');
    try {
      await surface.current.load(src);
    } catch {
      setState('idle');
      setStarting(false);
      return;
    }
    setState('loaded');
    if (isStarting.current) surface.current?.play();
    isStarting.current = false;
  };
  const pause = () => {
    setStarting(false);
    surface.current?.pause();
  };
  useImperativeHandle(videoRef, () => ({
    play,
    pause: async () => pause(),
    resetVideoPosition: async () => {
      pause();
      surface.current?.seek(0);
    },
    isVideoPlaying: async () => surface.current?.isPlaying() ?? false,
  }));
  const leave = useEffectEvent(pause);
  useEffect(() => {
    if (!isFocused) leave();
  }, [isFocused]);

  if (!src && !posterInfo?.url) return null;
  const height = posterInfo?.videoHeight || scaleCoverHeight();
  const isWaiting = state !== 'loaded';
  return (
    <View style={styles.place}>
      <View
        style={
          posterInfo?.videoWidth
            ? fitted({ width: posterInfo.videoWidth, height })
            : { width: '100%', height }
        }
      >
        <VideoSurface
          ref={surface}
          testID={testID}
          contentFit={resizeMode}
          isLooping={isLooping}
          hasControls={!isWaiting}
          onStatus={isWaiting ? undefined : onStatus}
          style={styles.video}
        />
        {isWaiting && (
          <View style={styles.poster}>
            {Boolean(posterInfo?.url) && (
              <Image source={posterInfo?.url} contentFit="contain" style={StyleSheet.absoluteFill} />
            )}
            <View style={styles.dim} />
            {state === 'loading' ? (
              <LoadingIndicator size={60} color={colorTokens.colorTextDisable} />
            ) : (
              <Pressable
                role="button"
                aria-label={t('common:play_now')}
                disabled={!src}
                onPress={() => void play()}
                style={({ pressed }) => pressed && { opacity: 0.85 }}
              >
                <Icon icon="iconPlay" size={72} tintColor={colorTokens.colorIconOnColorStatis} />
              </Pressable>
            )}
          </View>
        )}
        {onPressClose && (
          <View style={styles.close}>
            <IconButtonComponent.Quaternary
              icon="iconCloseV45"
              aria-label={t('common:btn_close')}
              onPress={onPressClose}
              style={{ backgroundColor: '#ECECEC' }}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  video: { width: '100%', height: '100%', borderRadius: 8, overflow: 'hidden', backgroundColor: 'black' },
  poster: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
  },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.1)' },
  close: { position: 'absolute', top: 8, right: 8 },
});
