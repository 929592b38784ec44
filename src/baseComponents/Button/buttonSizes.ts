export const BUTTON_SIZES = { large: 44, medium: 36, small: 28 } as const;
export const BUTTON_PADDING = { large: 16, medium: 12, small: 8 } as const;
export const TEXT_SIZES = { large: 'h5Medium', medium: 'h5Medium', small: 'bodyMMedium' } as const;
export const ICON_SIZES = { large: 18, medium: 18, small: 14 } as const;

export type ButtonSize = keyof typeof BUTTON_SIZES;
