import { Linking, Platform } from 'react-native';
import { check, type Permission, PERMISSIONS, request } from 'react-native-permissions';

import type { PermissionType } from '../config/permissionTypes';

/** `denied` may still be asked for; `blocked` can only be changed in the system's settings. */
export type PermissionStatus = 'unavailable' | 'denied' | 'blocked' | 'limited' | 'granted';

const { ANDROID, IOS } = PERMISSIONS;
const android11 = 30;
const android13 = 33;

/** Nothing where the system lets every app do it. */
function permissionOf(type: PermissionType): Permission | undefined {
  if (Platform.OS === 'ios') {
    if (type === 'WriteStorage') return undefined;
    return type === 'Camera' ? IOS.CAMERA : IOS.PHOTO_LIBRARY;
  }
  const level = Number(Platform.Version);
  switch (type) {
    case 'Camera':
      return ANDROID.CAMERA;
    case 'Photo':
      return level < android13 ? ANDROID.READ_EXTERNAL_STORAGE : ANDROID.READ_MEDIA_IMAGES;
    case 'Video':
      return level < android13 ? ANDROID.READ_EXTERNAL_STORAGE : ANDROID.READ_MEDIA_VIDEO;
    default:
      return level < android11 ? ANDROID.WRITE_EXTERNAL_STORAGE : undefined;
  }
}

/** Android lets members share some of their pictures only, and then refuses what was asked for. */
async function hasSelectedSome(type: PermissionType) {
  if (Platform.OS !== 'android' || (type !== 'Photo' && type !== 'Video')) return false;
  return (await check(ANDROID.READ_MEDIA_VISUAL_USER_SELECTED)) === 'granted';
}

async function ask(type: PermissionType, how: typeof check | typeof request): Promise<PermissionStatus> {
  const permission = permissionOf(type);
  if (!permission) return 'granted';
  const status = await how(permission);
  const isRefused = status === 'denied' || status === 'blocked';
  return isRefused && (await hasSelectedSome(type)) ? 'limited' : status;
}

export const permissions = {
  check: (type: PermissionType) => ask(type, check),
  /** Shows the system's question. */
  request: (type: PermissionType) => ask(type, request),
  /** Opens this app's page in the system's settings. */
  openSettings: () => void Linking.openSettings().catch(() => undefined),
};

export type Permissions = typeof permissions;
