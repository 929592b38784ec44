import type { FunctionComponent } from 'react';

import { type TextVariant, textVariants } from '../typography';

/** One component for each variant, named with a capital: `TextComponent.BodyMMedium`. */
export function withVariants<Props extends { variant?: string }>(
  Component: FunctionComponent<Props>,
  draw: (variant: TextVariant) => FunctionComponent<Props>,
) {
  const members = Object.fromEntries(
    (Object.keys(textVariants) as TextVariant[]).map((variant) => [
      variant.charAt(0).toUpperCase() + variant.slice(1),
      draw(variant),
    ]),
  ) as Record<Capitalize<TextVariant>, FunctionComponent<Props>>;
  return Object.assign(Component, members);
}
