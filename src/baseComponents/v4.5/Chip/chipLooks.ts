import { colorTokens } from '../tokens';

export const chipSizes = {
  small: { height: 'min-h-extraLarge', text: 'bodySRegular', icon: 16, avatar: 14, close: 16, closeIcon: 9 },
  medium: { height: 'min-h-big', text: 'bodyMRegular', icon: 20, avatar: 20, close: 20, closeIcon: 12 },
} as const;
export type ChipSize = keyof typeof chipSizes;

const looks = {
  normal: {
    box: 'border-colorBorderDivider bg-colorBackgroundSurface',
    text: colorTokens.colorTextButtonLabelSecondary,
    icon: colorTokens.colorIconDefault,
  },
  active: {
    box: 'border-colorBorderActive bg-colorButtonBrandSecondary',
    text: colorTokens.colorTextBodyPurple,
    icon: colorTokens.colorIconBrand,
  },
  disabled: {
    box: 'border-colorBorder bg-colorBackgroundPrimary',
    text: colorTokens.colorTextDisable,
    icon: colorTokens.colorIconDisable,
  },
};

const lookOf = (active?: boolean, disabled?: boolean) =>
  looks[disabled ? 'disabled' : active ? 'active' : 'normal'];

export const getChipStyle = (size: ChipSize, active?: boolean, disabled?: boolean) =>
  `flex-row items-center self-start max-w-full rounded-pill border px-small gap-tiny ${chipSizes[size].height} ${lookOf(active, disabled).box}`;

export const getTextStyle = (size: ChipSize, active?: boolean, disabled?: boolean) => ({
  variant: chipSizes[size].text,
  color: lookOf(active, disabled).text,
});

export const getIconStyle = (size: ChipSize, active?: boolean, disabled?: boolean) => ({
  size: chipSizes[size].icon,
  color: lookOf(active, disabled).icon,
});
