import { DarkTheme, DefaultTheme, ThemeContext } from '@react-navigation/native';
import { use } from 'react';

import { dimension } from './dimension';
import { darkColors, lightColors } from './themeColors';

export * from './dimension';

const preset = (
  shadowColor: string,
  width: number,
  height: number,
  shadowOpacity: number,
  shadowRadius: number,
  elevation: number,
) => ({ shadowColor, shadowOffset: { width, height }, shadowOpacity, shadowRadius, elevation });

export const shadowElevation = (dark: boolean) => ({
  e1: preset('rgba(0, 0, 0, 1)', 0, 1, 0.08, 1, 1),
  e2: preset('rgba(0, 0, 0, 1)', 0, 2, dark ? 0.48 : 0.12, 1.5, 2),
  e3: preset('rgba(0, 0, 0, 1)', 0, 3, dark ? 0.48 : 0.12, 3, 3),
  e4: preset('rgba(0, 0, 0, 1)', 0, 4, dark ? 0.48 : 0.12, 4, 4),
  e5: preset('rgba(0, 0, 0, 1)', 0, 6, dark ? 0.48 : 0.12, 5, 5),
  e6: preset('rgba(0, 0, 0, 1)', 0, 8, dark ? 0.48 : 0.12, 6, 6),
  shadow1: preset('rgba(0, 0, 0, 0.5)', 0, 1, 0.1, 0, 1),
  shadow2: preset('rgba(0, 0, 0, 0.8)', 1, 1, 0.15, 2, 6),
  shadow3: preset('rgba(0, 0, 0, 0.5)', 2, 2, 0.2, 8, 5),
});

export const light = {
  ...DefaultTheme,
  dark: false,
  colors: { ...DefaultTheme.colors, ...lightColors },
  elevations: shadowElevation(false),
};

export type Theme = typeof light;

export const dark: Theme = {
  ...DarkTheme,
  dark: true,
  colors: { ...DarkTheme.colors, ...darkColors },
  elevations: shadowElevation(true),
};

/** The navigation kit's theme when it is one of ours, else the light one. */
export function useTheme(): Theme {
  const theme = use(ThemeContext) as Theme | undefined;
  return theme?.elevations ? theme : light;
}

export const fontFamilies = {
  Inter: 'Inter',
  InterRegular: 'Inter-Regular',
  InterLight: 'Inter-Light',
  InterMedium: 'Inter-Medium',
  InterSemiBold: 'Inter-SemiBold',
  InterBold: 'Inter-Bold',
  InterItalic: 'Inter-Italic',
  InterMediumItalic: 'Inter-MediumItalic',
  InterSemiBoldItalic: 'Inter-SemiBoldItalic',
} as const;

// The face itself carries the weight.
const face = <Family extends string>(fontFamily: Family) => ({ fontFamily, fontWeight: 'normal' }) as const;

export const fonts = {
  light: face(fontFamilies.InterLight),
  medium: face(fontFamilies.InterMedium),
  regular: face(fontFamilies.InterRegular),
  semiBold: face(fontFamilies.InterSemiBold),
  bold: face(fontFamilies.InterBold),
  italic: face(fontFamilies.InterItalic),
  mediumItalic: face(fontFamilies.InterMediumItalic),
  semiBoldItalic: face(fontFamilies.InterSemiBoldItalic),
} as const;

const steps = {
  xTiny: 2,
  tiny: 4,
  xSmall: 6,
  small: 8,
  base: 12,
  large: 16,
  xLarge: 20,
  extraLarge: 24,
  big: 32,
  big2: 40,
  big3: 48,
  big4: 64,
} as const;

export const spacing = {
  borderRadius: { small: 4, base: 6, large: 8, xLarge: 12, extraLarge: 16, pill: 100, circle: 9999 },
  lineHeight: { base: 16, small: 12, large: 20, big: 24 },
  padding: steps,
  margin: steps,
} as const;

export const elevation = { small: 2, base: 4, medium: 6, large: 8 } as const;

export const themeTokens = { dimension, fonts, shadow: elevation, spacing } as const;
