/** Which of a member's names have their NFT linked, as profiles and requests say it. */
export const USER_OWNERSHIP_NFT_ENTITY_TYPE = {
  OWNERSHIP_USERNAME: 'ounft',
  OWNERSHIP_PERSONAL_NAME: 'opnft',
  OWNERSHIP_PERSONAL_NAME_USERNAME: 'opounft',
} as const;
export type OwnershipNFTType =
  (typeof USER_OWNERSHIP_NFT_ENTITY_TYPE)[keyof typeof USER_OWNERSHIP_NFT_ENTITY_TYPE];

export const NFT_OWNERSHIP_OPTIONS = [
  { id: 'opnft', text: 'user:link_nft:link_personal_name' },
  { id: 'ounft', text: 'user:link_nft:link_username' },
  { id: 'opounft', text: 'user:link_nft:link_personal_name_and_username' },
] as const satisfies { id: OwnershipNFTType; text: string }[];
