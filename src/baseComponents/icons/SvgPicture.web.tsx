import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';

import { colorTokens } from '../v4.5/tokens';
import { awaitPicture, getPicture } from './pictures';
import type { SvgPictureProps } from './SvgPicture';

/** The browser draws vectors itself: the phones' library would make the first load 15 kB larger. */
export function SvgPicture({ name, width = 20, height = 20, fill, style, testID }: SvgPictureProps) {
  const picture = useSyncExternalStore(
    (listener) => awaitPicture(name, listener),
    () => getPicture(name),
  );
  const isTinted = fill && fill !== 'none' && fill !== 'transparent';
  const tint = isTinted ? (fill as string) : colorTokens.colorIconDefault;
  const shapes = typeof picture === 'string' ? [{ d: picture }] : (picture ?? []);
  return (
    <svg
      viewBox="0 0 256 256"
      width={width as number}
      height={height as number}
      data-testid={testID}
      aria-hidden
      style={{ flexShrink: 0, ...StyleSheet.flatten(style as object) }}
    >
      {shapes.map(({ d, color = tint, width: strokeWidth, opacity }, place) => (
        <path
          key={place}
          d={d}
          opacity={opacity}
          {...(strokeWidth
            ? { fill: 'none', stroke: color, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' }
            : { fill: color })}
        />
      ))}
    </svg>
  );
}
