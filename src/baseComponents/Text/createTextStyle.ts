import { type TextStyle } from 'react-native';

import { dimension, fontFamilies, type Theme } from '../theme';
import { fontWeights, type TextVariant, textVariants } from '../typography';

type TextStyles = Record<TextVariant | 'code', TextStyle>;

const known = new WeakMap<Theme, TextStyles>();

/** The look of each variant in a theme. */
export function createTextStyle(theme: Theme): TextStyles {
  const found = known.get(theme);
  if (found) return found;
  const common = { fontFamily: fontFamilies.Inter, color: theme.colors.neutral80 };
  const styles = Object.fromEntries(
    Object.entries(textVariants).map(([name, { fontSize, lineHeight, weight }]) => [
      name,
      { ...common, fontSize, lineHeight, ...(weight !== 'Regular' && { fontWeight: fontWeights[weight] }) },
    ]),
  );
  const { sizes, lineHeights } = dimension;
  const code = { ...common, fontSize: sizes.code, lineHeight: lineHeights.code };
  const made = { ...styles, code } as TextStyles;
  known.set(theme, made);
  return made;
}
