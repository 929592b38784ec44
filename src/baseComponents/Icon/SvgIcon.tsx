import type { SvgProps } from 'react-native-svg';

import type { VectorIconName } from '../icons/iconNames';
import { SvgPicture } from '../icons/SvgPicture';

export interface SvgIconProps extends Omit<SvgProps, 'width' | 'height' | 'fill'> {
  source?: VectorIconName;
  size?: number;
  width?: number;
  height?: number;
  /** Without one the drawing shows in its own colours. */
  tintColor?: string;
}

export const SvgIcon = ({
  source,
  size = 14,
  width = size,
  height = size,
  tintColor,
  ...rest
}: SvgIconProps) =>
  source ? <SvgPicture {...rest} name={source} width={width} height={height} fill={tintColor} /> : null;
