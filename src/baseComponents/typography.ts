export const fontWeights = { Bold: '700', SemiBold: '600', Medium: '500', Regular: '400' } as const;

/** Font size, line height. */
export const textSizes = {
  h0: [32, 42],
  h1: [28, 36],
  h2: [24, 31],
  h3: [20, 26],
  h4: [18, 24],
  h5: [16, 22],
  bodyM: [14, 21],
  bodyS: [12, 18],
  bodyXS: [10, 15],
} as const;

/** How far a text in a box of fixed height follows the text size of the device. */
export const boxedTextScale = 1.3;

type Step = keyof typeof textSizes;
type Weight = keyof typeof fontWeights;

export type TextVariant = Exclude<`${Step}${Weight}`, 'h0Regular'>;

type VariantLook = { step: Step; weight: Weight; fontSize: number; lineHeight: number };

/** The 35 variants by name: every step in every weight, but for the largest, which has no regular. */
export const textVariants = Object.fromEntries(
  Object.entries(textSizes).flatMap(([step, [fontSize, lineHeight]]) =>
    Object.keys(fontWeights)
      .filter((weight) => step !== 'h0' || weight !== 'Regular')
      .map((weight) => [step + weight, { step, weight, fontSize, lineHeight }]),
  ),
) as Record<TextVariant, VariantLook>;
