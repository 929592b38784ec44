import type { PermissionType } from '../config/permissionTypes';
import type { Permissions, PermissionStatus } from './permissions';
import { keptValues, offer } from './standIns';

const statuses = keptValues<PermissionStatus>('permissions');

offer('permissions', {
  /** `set('Photo', 'denied')` refuses when it is asked for; `'blocked'` leaves only the settings. */
  set: statuses.set,
  clear: statuses.clear,
});

const read = (type: PermissionType) => Promise.resolve(statuses.read()[type] ?? 'granted');

/** A page needs nobody's leave to let a member choose a file, so this only does as it was told. */
export const permissions: Permissions = { check: read, request: read, openSettings: () => {} };
