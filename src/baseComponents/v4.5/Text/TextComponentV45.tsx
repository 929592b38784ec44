import { Text, type TextProps } from 'react-native';

import { useT } from '../../../locales/i18n';
import { own } from '../../../utils/own';
import { type ContentProps, contentOf } from '../../Text/content';
import { withVariants } from '../../Text/variantMembers';
import { type TextVariant, textVariants } from '../../typography';
import { type Classes, mix } from '../tw';

export interface TextComponentV45Props extends Omit<TextProps, 'children'>, ContentProps {
  variant?: TextVariant;
  color?: string;
  className?: Classes;
}

/** The class list of each variant. */
export const textVariantClasses = Object.fromEntries(
  Object.keys(textVariants).map((variant) => [variant, `text-${variant} text-colorTextBodyPrimary`]),
) as Record<TextVariant, string>;

function BaseText({
  variant,
  color,
  className,
  useI18n,
  maxLength,
  children,
  style,
  ...rest
}: TextComponentV45Props) {
  const t = useT();
  const look = mix(own(textVariantClasses, variant || 'bodyMMedium'), color ? { color } : undefined);
  return (
    <Text {...rest} style={[look, mix(className, style)]}>
      {contentOf({ useI18n, maxLength, children }, t)}
    </Text>
  );
}

/** The second design generation's text. */
export const TextComponentV45 = withVariants(
  BaseText,
  (variant) =>
    function VariantText(props) {
      return <BaseText variant={variant} {...props} />;
    },
);
