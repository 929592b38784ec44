import { dimension } from '../theme';

export type AvatarSize = keyof typeof dimension.avatarSizes;

const corners = { tiny: 4, xSmall: 4, small: 6, base: 6, medium: 8, large: 8, xLarge: 8 };

/** The box of each size. */
export const AVATAR_STYLES = Object.fromEntries(
  Object.entries(dimension.avatarSizes).map(([variant, size]) => [
    variant,
    { width: size, height: size, borderRadius: corners[variant as AvatarSize] },
  ]),
) as Record<AvatarSize, { width: number; height: number; borderRadius: number }>;

export const PRIVACY_ICON_VIEW_SIZES = {
  tiny: 10,
  xSmall: 12,
  small: 12,
  base: 20,
  medium: 24,
  large: 28,
  xLarge: 32,
} as const;

export const PRIVACY_ICON_SIZES = {
  tiny: 6,
  xSmall: 8,
  small: 8,
  base: 12,
  medium: 16,
  large: 20,
  xLarge: 24,
} as const;

export const ACTION_CONTAINER_SIZES = 20;
export const ACTION_ICON_SIZES = 12;
