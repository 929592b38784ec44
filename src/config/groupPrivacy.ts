/**
 * Names the privacy levels and gives each its title and icon; communities reuse two of those
 * entries and add a description.
 */
export const GroupPrivacyType = {
  OPEN: 'OPEN',
  CLOSED: 'CLOSED',
  PRIVATE: 'PRIVATE',
  SECRET: 'SECRET',
} as const;
/**
 * Made from the keys, which the values repeat.
 */
export type GroupPrivacyType = keyof typeof GroupPrivacyType;

/**
 * A level without an entry here fails to compile, while the titles and icons keep their literal
 * types.
 */
export const GroupPrivacyDetail = {
  OPEN: { type: 'OPEN', title: 'settings:privacy_open', icon: 'iconGlobeOutlined' },
  PRIVATE: { type: 'PRIVATE', title: 'settings:privacy_private', icon: 'iconLockOutlined' },
  SECRET: { type: 'SECRET', title: 'settings:privacy_secret', icon: 'iconShieldHalftone' },
  CLOSED: { type: 'CLOSED', title: 'settings:privacy_closed', icon: 'iconEyeOutlined' },
} as const satisfies Record<GroupPrivacyType, object>;

/** A community is open or private. */
export const CommunityPrivacyDetail = {
  OPEN: { ...GroupPrivacyDetail.OPEN, description: 'settings:privacy_open_description' },
  PRIVATE: { ...GroupPrivacyDetail.PRIVATE, description: 'settings:privacy_private_description' },
} as const;
