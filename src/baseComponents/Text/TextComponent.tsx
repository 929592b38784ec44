import { Text, type TextProps } from 'react-native';

import { useT } from '../../locales/i18n';
import { own } from '../../utils/own';
import { useTheme } from '../theme';
import type { TextVariant } from '../typography';
import { type ContentProps, contentOf } from './content';
import { createTextStyle } from './createTextStyle';
import { withVariants } from './variantMembers';

export interface TextComponentProps extends Omit<TextProps, 'children'>, ContentProps {
  variant?: TextVariant | 'code';
  color?: string;
}

function BaseText({ variant, color, useI18n, maxLength, children, style, ...rest }: TextComponentProps) {
  const t = useT();
  const look = own(createTextStyle(useTheme()), variant || 'bodyMMedium');
  return (
    <Text {...rest} style={[look, color ? { color } : undefined, style]}>
      {contentOf({ useI18n, maxLength, children }, t)}
    </Text>
  );
}

/** The first design generation's text. */
export const TextComponent = withVariants(
  BaseText,
  (variant) =>
    function VariantText(props) {
      return <BaseText variant={variant} {...props} />;
    },
);
