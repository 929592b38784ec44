import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

export interface GifViewProps {
  uri: string;
  /** It stands still until then. */
  isPlaying: boolean;
  label?: string;
}

/** Fills its surroundings with a GIF. */
export function GifView({ uri, isPlaying, label }: GifViewProps) {
  const view = useRef<Image>(null);
  useEffect(() => void view.current?.[isPlaying ? 'startAnimating' : 'stopAnimating'](), [isPlaying]);
  return (
    <Image
      ref={view}
      autoplay={false}
      source={uri}
      contentFit="cover"
      accessibilityLabel={label}
      style={StyleSheet.absoluteFill}
    />
  );
}
