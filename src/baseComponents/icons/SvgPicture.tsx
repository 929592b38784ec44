import { useSyncExternalStore } from 'react';
import Svg, { Path } from 'react-native-svg';
import type { SvgProps } from 'react-native-svg';

import { colorTokens } from '../v4.5/tokens';
import type { VectorIconName } from './iconNames';
import { awaitPicture, getPicture } from './pictures';
import type { Shape } from './pictures';

export type SvgPictureProps = SvgProps & { name: VectorIconName };

/** Without a tint a drawing shows in its own colours. */
const tintOf = (fill: SvgProps['fill']) =>
  fill && fill !== 'none' && fill !== 'transparent' ? fill : colorTokens.colorIconDefault;

const drawShape = ({ d, color, width, opacity }: Shape, index: number, tint: SvgProps['fill']) =>
  width ? (
    <Path
      key={index}
      d={d}
      fill="none"
      stroke={color ?? tint}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
      opacity={opacity}
    />
  ) : (
    <Path key={index} d={d} fill={color ?? tint} opacity={opacity} />
  );

/** Draws a vector icon by name. Its box keeps its size while a picture that is not there yet loads. */
export function SvgPicture({ name, width = 20, height = 20, fill, ...rest }: SvgPictureProps) {
  const picture = useSyncExternalStore(
    (listener) => awaitPicture(name, listener),
    () => getPicture(name),
    () => getPicture(name),
  );
  const tint = tintOf(fill);
  const shapes = typeof picture === 'string' ? [{ d: picture }] : (picture ?? []);

  return (
    <Svg viewBox="0 0 256 256" width={width} height={height} {...rest}>
      {shapes.map((shape, index) => drawShape(shape, index, tint))}
    </Svg>
  );
}
