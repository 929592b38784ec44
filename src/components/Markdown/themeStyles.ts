import { type StyleProp, StyleSheet } from 'react-native';

import type { light } from '../../baseComponents/theme';

type Palette = typeof light;

/** Styles of a palette, made again only when another one comes. */
export function makeStyleFromTheme<Styles>(make: (palette: Palette) => Styles) {
  let last: { palette: Palette; styles: Styles } | undefined;
  return (palette: Palette) => {
    if (last?.palette !== palette) last = { palette, styles: make(palette) };
    return last.styles;
  };
}

export const makeStyleSheetFromTheme = <Styles extends Parameters<typeof StyleSheet.create>[0]>(
  make: (palette: Palette) => Styles,
) => makeStyleFromTheme((palette) => StyleSheet.create(make(palette)));

/** Several styles as one, in which later ones win. */
export const concatStyles = <Style>(...styles: StyleProp<Style>[]): StyleProp<Style> => styles;
