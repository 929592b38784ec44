/**
 * Holds a single country code, whose value repeats its key.
 */
export const COUNTRY_CODE = {
  VN: 'VN',
} as const;
