/** What the app may ask a member for. */
export const PermissionTypes = {
  Photo: 'Photo',
  Video: 'Video',
  AddPhoto: 'AddPhoto',
  WriteStorage: 'WriteStorage',
  Camera: 'Camera',
} as const;
export type PermissionType = (typeof PermissionTypes)[keyof typeof PermissionTypes];
