import type { StyleProp, TextStyle } from 'react-native';

import type { TextVariant } from '../../baseComponents/typography';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, cx } from '../../baseComponents/v4.5/tw';
import { GradientText } from './GradientText';

interface NameProps {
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

/** A name, as it was written. */
export const TextName = ({
  isNFT,
  color = colorTokens.colorTextBodyPrimary,
  variant = 'bodyMSemiBold',
  numberOfLines = 1,
  label,
  style,
  className,
}: NameProps & { isNFT?: boolean; color?: string }) =>
  isNFT ? (
    <TextNameNFT
      label={label}
      variant={variant}
      numberOfLines={numberOfLines}
      style={style}
      className={className}
    />
  ) : (
    <TextComponentV45
      variant={variant}
      color={color}
      numberOfLines={numberOfLines}
      className={cx('shrink', className)}
      style={style}
    >
      {label}
    </TextComponentV45>
  );
