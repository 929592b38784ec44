import { colorTokens } from '../tokens';

const variants = {
  xSmall: { size: 16, corner: 'rounded-sm', ring: [1.5, 1.5], text: 'bodyXSRegular', badge: [2, 6] },
  small: { size: 24, corner: 'rounded-md', ring: [1.5, 1.5], text: 'bodyXSRegular', badge: [1, 10] },
  medium: { size: 32, corner: 'rounded-base', ring: [1.5, 1.5], text: 'bodyXSRegular', badge: [1, 12] },
  large: { size: 40, corner: 'rounded-base', ring: [1.5, 1.5], text: 'bodyXSRegular', badge: [1, 14] },
  xLarge: { size: 64, corner: 'rounded-xl', ring: [1, 2], text: 'bodyMRegular', badge: [1, 20] },
  xxLarge: { size: 80, corner: 'rounded-xxl', ring: [2, 3], text: 'h4Regular', badge: [2, 24] },
} as const;

export type AvatarVariant = keyof typeof variants;

export const getAvatarNFTSizeByVariant = (variant: AvatarVariant) => variants[variant].size;
export const avatarClassSizeByVariants = getAvatarNFTSizeByVariant;
export const textAvatarVariants = (variant: AvatarVariant) => variants[variant].text;

/** The corner classes and the ring of the box. */
export const getAvatarVariant = (
  variant: AvatarVariant,
  isCircle: boolean,
  hasRing: boolean,
  isText: boolean,
) => ({
  className: `items-center justify-center overflow-hidden ${isCircle ? 'rounded-pill' : variants[variant].corner}`,
  ring: hasRing && {
    borderWidth: variants[variant].ring[isText ? 1 : 0],
    borderColor: colorTokens.colorBackgroundPrimary,
  },
});

export const getPrivacyContainerStylesByVariant = (variant: AvatarVariant) => ({
  padding: variants[variant].badge[0],
  borderRadius: 9999,
  backgroundColor: colorTokens.colorBackgroundPrimary,
});
export const getPrivacyIconSizeByVariant = (variant: AvatarVariant) => variants[variant].badge[1];

const privacyIcons = {
  OPEN: 'iconPrivacyOpen',
  CLOSED: 'iconPrivacyClosed',
  PRIVATE: 'iconPrivacyPrivate',
  SECRET: 'iconPrivacySecret',
} as const;
export type AvatarPrivacy = keyof typeof privacyIcons;
export const getPrivacyIcon = (privacy: AvatarPrivacy) => privacyIcons[privacy];
