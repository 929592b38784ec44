import { colorTokens, spacingV45 } from '../tokens';

type Color = keyof typeof colorTokens;

const look = (background: string, text: Color, icon: Color) => ({
  background,
  text: colorTokens[text],
  icon: colorTokens[icon],
});

const looks = {
  'primary solid': look('bg-colorButtonBrandPrimary', 'colorTextOnColorStatis', 'colorIconOnColorStatis'),
  'primary ghost': look('bg-colorButtonBrandSecondary', 'colorTextBodyPurple', 'colorIconBrand'),
  'secondary solid': look('bg-colorButtonBluePrimary', 'colorTextOnColorStatis', 'colorIconOnColorStatis'),
  'secondary ghost': look('bg-colorButtonBlueTertiary', 'colorTextBodyBlue', 'colorIconBlue'),
  'tertiary solid': look('bg-colorButtonBrandTertiary', 'colorTextBodyPrimary', 'colorIconDefault'),
  'tertiary subtle': look('bg-transparent', 'colorTextBodyPrimary', 'colorIconDefault'),
  'quaternary solid': look('bg-colorButtonTransparent', 'colorTextBodyPrimary', 'colorIconDefault'),
  'destructive ghost': look(
    'bg-colorNotificationDestructiveShade',
    'colorTextBodyDestructive',
    'colorIconDestructive',
  ),
};

export type ButtonVariantV45 = 'primary' | 'secondary' | 'tertiary' | 'quaternary' | 'destructive';
export type ButtonTypeV45 = 'solid' | 'ghost' | 'subtle';

const sizes = {
  medium: { height: 'h-big', padding: 'px-small', text: 'bodySMedium', icon: 20, square: 'size-big' },
  large: { height: 'h-big2', padding: 'px-large', text: 'bodyMMedium', icon: 24, square: 'size-big2' },
  xLarge: { height: 'h-big3', padding: 'px-xLarge', text: 'h5Medium', icon: 28, square: 'size-big3' },
} as const;
export type ButtonSizeV45 = keyof typeof sizes;

/** Also the side of the square that an icon button is. */
export const buttonHeights = { medium: spacingV45.big, large: spacingV45.big2, xLarge: spacingV45.big3 };

type Look = (variant: ButtonVariantV45, type: ButtonTypeV45, size: ButtonSizeV45) => unknown;

/** A pair that nobody designed looks like another of its variant. */
const lookOf = (variant: ButtonVariantV45, type: ButtonTypeV45) => {
  const table: Record<string, (typeof looks)['primary solid'] | undefined> = looks;
  return table[`${variant} ${type}`] ?? table[`${variant} ghost`] ?? table[`${variant} solid`]!;
};

export const getButtonVariantStyle = ((variant, type, size) =>
  `flex-row items-center justify-center rounded-base ${lookOf(variant, type).background} ${sizes[size].height} ${sizes[size].padding}`) satisfies Look;

export const getIconButtonStyle = ((variant, type, size) => ({
  color: lookOf(variant, type).icon,
  size: sizes[size].icon,
})) satisfies Look;

export const getTextButtonStyle = ((variant, type, size) => ({
  color: lookOf(variant, type).text,
  variant: sizes[size].text,
})) satisfies Look;

export const getIconButtonVariantStyle = ((variant, type, size) =>
  `items-center justify-center rounded-base ${lookOf(variant, type).background} ${sizes[size].square}`) satisfies Look;

export const getIconStyle = (
  variant: ButtonVariantV45,
  type: ButtonTypeV45,
  size: ButtonSizeV45,
  isActive?: boolean,
) => ({
  color: variant === 'quaternary' && isActive ? colorTokens.colorIconBrand : lookOf(variant, type).icon,
  size: sizes[size].icon,
});
