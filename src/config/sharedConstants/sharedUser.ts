export const SHARED_USER_KEY_PREFIX = 'SU';
