import type { Theme } from '../theme';

type Color = keyof Theme['colors'];

/** The colours of a button at rest, while it loads or is pressed, disabled, and of what stands on it. */
export function getButtonColors({ colors }: Theme) {
  const of = (rest: Color, loading: Color, disabled: Color, text: Color) => ({
    default: colors[rest],
    loading: colors[loading],
    disabled: colors[disabled],
    text: colors[text],
  });
  return {
    primary: {
      solid: of('purple50', 'purple40', 'purple2', 'white'),
      ghost: of('purple2', 'purple1', 'purple2', 'purple50'),
    },
    secondary: {
      solid: of('blue50', 'blue40', 'blue2', 'white'),
      ghost: of('blue2', 'blue1', 'blue2', 'blue50'),
    },
    neutral: {
      solid: of('neutral20', 'neutral10', 'neutral2', 'neutral70'),
      ghost: of('neutral2', 'neutral1', 'neutral2', 'neutral70'),
    },
    danger: {
      solid: of('red40', 'red30', 'red2', 'white'),
      ghost: of('red2', 'red1', 'red2', 'red50'),
    },
    success: {
      solid: of('green50', 'green40', 'green2', 'white'),
      ghost: of('green2', 'green1', 'green2', 'green50'),
    },
  };
}

export type ButtonVariant = keyof ReturnType<typeof getButtonColors>;
export type ButtonType = 'solid' | 'ghost';
