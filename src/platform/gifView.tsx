import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

export interface GifViewProps {
  uri: string;
  /** The GIF stands still while this is false. */
  isPlaying: boolean;
  label?: string;
}

/** Fills its surroundings with a GIF. */
export function GifView({ uri, isPlaying, label }: GifViewProps) {
  const view = useRef<Image>(null);
  const animate = () => void view.current?.[isPlaying ? 'startAnimating' : 'stopAnimating']();
  useEffect(animate, [isPlaying]);
  return (
    <Image
      ref={view}
      autoplay={false}
      source={uri}
      contentFit="cover"
      onDisplay={animate} // a GIF that is still on its way can't be started
      accessibilityLabel={label}
      style={StyleSheet.absoluteFill}
    />
  );
}
