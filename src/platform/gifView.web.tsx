import { type CSSProperties, useRef } from 'react';

import type { GifViewProps } from './gifView';

const fill: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};

/** Browsers play every GIF, so its first picture is painted to stand still. */
export function GifView({ uri, isPlaying, label = '' }: GifViewProps) {
  const still = useRef<HTMLCanvasElement>(null);
  const paint = ({ currentTarget: gif }: React.SyntheticEvent<HTMLImageElement>) => {
    const canvas = still.current;
    if (!canvas) return;
    [canvas.width, canvas.height] = [gif.naturalWidth, gif.naturalHeight];
    canvas.getContext('2d')?.drawImage(gif, 0, 0);
  };
  return (
    <>
      <img
        src={uri}
        alt={label}
        draggable={false}
        onLoad={paint}
        style={{ ...fill, opacity: isPlaying ? 1 : 0 }}
      />
      <canvas ref={still} aria-hidden style={{ ...fill, display: isPlaying ? 'none' : 'block' }} />
    </>
  );
}
