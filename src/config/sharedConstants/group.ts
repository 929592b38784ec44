/** Numbers, which also look up their names. */
export const JOIN_STATUS = {
  CAN_NOT_JOIN: 0,
  CAN_JOIN: 1,
  JOINED: 2,
  WAITING: 3,
  0: 'CAN_NOT_JOIN',
  1: 'CAN_JOIN',
  2: 'JOINED',
  3: 'WAITING',
} as const;

/**
 * Strings, where JOIN_STATUS has numbers. The names looked up there do not all exist here: 2 gives
 * 'JOINED', which does, but 0 gives 'CAN_NOT_JOIN', which does not.
 */
export const JOIN_STATUS_ENUM = {
  INVITED_ONLY: 'INVITED_ONLY',
  CAN_JOIN: 'CAN_JOIN',
  JOINED: 'JOINED',
  WAITING: 'WAITING',
  BE_INVITED: 'BE_INVITED',
} as const;

export const GROUP_STATE = {
  ARCHIVE: 'ARCHIVE',
  RESTORE: 'RESTORE',
} as const;

export const GROUP_SCOPE = {
  GROUP: 'GROUP',
  COMMUNITY: 'COMMUNITY',
} as const;

export const GROUP_PRIVACY = {
  OPEN: 'OPEN',
  CLOSED: 'CLOSED',
  PRIVATE: 'PRIVATE',
  SECRET: 'SECRET',
} as const;
