import { memo, useState } from 'react';

import { useNetworkStore } from '../../store/networkStore';
import { type Classes, mix, tw } from '../v4.5/tw';
import { formatSource, getWidthStyle, type ImageSource, pixelsOf } from './formatSource';
import { PictureView, type PictureViewProps } from './PictureView';

export interface ImageProps extends Omit<PictureViewProps, 'source' | 'style'> {
  source?: ImageSource;
  /** Shown when there is no source, and when it could not be loaded twice. */
  placeholderSource?: ImageSource;
  width?: number;
  /** The width is one of the layout; else it already counts the device's pixels. */
  usePixelWidth?: boolean;
  isMaxSize?: boolean;
  style?: PictureViewProps['style'];
  className?: Classes;
}

const waiting = tw('bg-colorBackgroundPlaceholder');

/** Asks for the pictures that could not be had. */
const lost = new Set<() => void>();
let isWatching = false;

/** A picture often fails before the app has noticed that the connection is gone: each waits for the next one. */
function whenOnlineAgain(retry: () => void) {
  lost.add(retry);
  if (isWatching) return;
  isWatching = true;
  useNetworkStore.subscribe(({ isInternetReachable }, before) => {
    if (!isInternetReachable || before.isInternetReachable) return;
    const retries = [...lost];
    lost.clear();
    for (const again of retries) again();
  });
}

/** A picture in the size that the screen needs. One that fails is tried again once, without a word. */
export const Image = memo(function Image({
  source,
  placeholderSource,
  width,
  usePixelWidth = true,
  isMaxSize,
  style,
  className,
  contentFit,
  onError,
  ...rest
}: ImageProps) {
  const look = mix(className, style);
  const layoutWidth = width || getWidthStyle(look);
  const asked = usePixelWidth ? pixelsOf(layoutWidth) : Number(layoutWidth) || undefined;
  const shownFor = (wanted: ImageSource) => formatSource(wanted || placeholderSource, asked, isMaxSize);

  const [failures, setFailures] = useState(0);
  const [current, setCurrent] = useState({ source, shown: shownFor(source) });
  if (current.source !== source) setCurrent({ source, shown: shownFor(source) });

  return (
    <PictureView
      {...rest}
      contentFit={contentFit}
      key={failures}
      source={current.shown as PictureViewProps['source']}
      // Without it a picture that is on its way is a white hole.
      style={[
        source && placeholderSource && contentFit !== 'contain' ? waiting : undefined,
        look,
        width ? { width } : undefined,
      ]}
      onError={(event) => {
        if (failures === 0) setFailures(1);
        else {
          setCurrent({ source, shown: formatSource(placeholderSource, asked) });
          whenOnlineAgain(() => {
            setCurrent((now) => (now.source === source ? { source, shown: shownFor(source) } : now));
          });
        }
        onError?.(event);
      }}
    />
  );
});
