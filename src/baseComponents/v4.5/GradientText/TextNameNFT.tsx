import type { StyleProp, TextStyle } from 'react-native';

import type { TextVariant } from '../../typography';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { type Classes, cx } from '../tw';
import { GradientText } from './GradientText';

export interface NameProps {
  label?: string;
  variant?: TextVariant;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  className?: Classes;
}

/** The name of a member who has linked its NFT. */
export function TextNameNFT({
  label,
  variant = 'bodyMSemiBold',
  numberOfLines = 1,
  style,
  className,
}: NameProps) {
  const text = (isHidden: boolean) => (
    <TextComponentV45
      variant={variant}
      numberOfLines={numberOfLines}
      aria-hidden={isHidden}
      className={cx('shrink', className)}
      style={[style, isHidden && { opacity: 0 }]}
    >
      {label}
    </TextComponentV45>
  );
  return <GradientText hidden={text(true)}>{text(false)}</GradientText>;
}
