export const ToastType = {
  SUCCESS: 'success',
  NEUTRAL: 'neutral',
  ERROR: 'error',
  INFO: 'info',
  WARNING: 'warning',
  SWITCHED_PROFILE: 'switched-profile',
  PERSONAL_NAME_NFT: 'personal_name_nft',
  USERNAME_NFT: 'username_nft',
} as const;
export type ToastType = (typeof ToastType)[keyof typeof ToastType];
