import { type NameProps, TextNameNFT } from '../../baseComponents/v4.5/GradientText/TextNameNFT';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { cx } from '../../baseComponents/v4.5/tw';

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
