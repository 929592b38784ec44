/**
 * Plain lookup tables of codes for sign-up, platforms, languages, ordering, privacy and login.
 * They are independent of one another, and outside LANGUAGE each value repeats its key.
 */
export const SIGNUP_REF_TYPE = {
  EMAIL: 'EMAIL',
  PERSONAL: 'PERSONAL',
  COMMUNITY: 'COMMUNITY',
  GROUP: 'GROUP',
  CONTENT: 'CONTENT',
} as const;

export const QAV_PLATFORM = {
  WEB: 'WEB',
  IOS: 'IOS',
  ANDROID: 'ANDROID',
} as const;

export const QAV_APPLICATION = {
  QAV_GROUP: 'QAV_GROUP',
  QAV_CHAT: 'QAV_CHAT',
  QAV_OPS: 'QAV_OPS',
} as const;

/**
 * Lower-case values. VN and VI are separate entries, so a test for one does not match the other.
 */
export const LANGUAGE = {
  EN: 'en',
  VN: 'vn',
  VI: 'vi',
  RU: 'ru',
  ES: 'es',
  KO: 'ko',
  JA: 'ja',
  ZH: 'zh',
} as const;

export const ORDER = {
  ASC: 'ASC',
  DESC: 'DESC',
} as const;

export const PRIVACY = {
  OPEN: 'OPEN',
  CLOSED: 'CLOSED',
  PRIVATE: 'PRIVATE',
  SECRET: 'SECRET',
} as const;

export const LOGIN_TYPE = {
  LOGIN: 'LOGIN',
  SOCIAL_LOGIN: 'SOCIAL_LOGIN',
  NEW_SESSION: 'NEW_SESSION',
  OPS_LOGIN: 'OPS_LOGIN',
  SWITCH_PROFILE: 'SWITCH_PROFILE',
} as const;

export const TWO_FACTOR_TYPE = {
  EMAIL: 'EMAIL',
  DEDICATED_APP: 'DEDICATED_APP',
} as const;
