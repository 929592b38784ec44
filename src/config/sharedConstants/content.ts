/**
 * Holds the codes for content, quizzes and reports, and derives from two of the tables a list of
 * report reasons. The tables are otherwise independent; use their values instead of their keys, as
 * the two differ in places.
 */
export const CONTENT_TYPE = {
  POST: 'POST',
  ARTICLE: 'ARTICLE',
  SERIES: 'SERIES',
} as const;

export const CONTENT_STATUS = {
  DRAFT: 'DRAFT',
  PROCESSING: 'PROCESSING',
  PUBLISHED: 'PUBLISHED',
  WAITING_SCHEDULE: 'WAITING_SCHEDULE',
  SCHEDULE_FAILED: 'SCHEDULE_FAILED',
} as const;

export const CONTENT_TARGET = {
  ARTICLE: 'ARTICLE',
  POST: 'POST',
  COMMENT: 'COMMENT',
} as const;

export const CONTENT_SCOPE = {
  MEMBER: 'MEMBER',
  GROUP_ADMIN: 'GROUP_ADMIN',
  COMMUNITY_ADMIN: 'COMMUNITY_ADMIN',
} as const;

export const QUIZ_STATUS = {
  DRAFT: 'DRAFT',
  PUBLISHED: 'PUBLISHED',
} as const;

export const QUIZ_PROCESS_STATUS = {
  PENDING: 'PENDING',
  PROCESSING: 'PROCESSING',
  PROCESSED: 'PROCESSED',
  FAILED: 'FAILED',
} as const;

export const QUIZ_RESULT_STATUS = {
  PASS: 'PASS',
  FAIL: 'FAIL',
} as const;

export const CONTENT_REPORT_SCOPE = {
  GROUP: 'GROUP',
  COMMUNITY: 'COMMUNITY',
} as const;

/**
 * HIDDEN holds 'HID', so the key's name never equals the status.
 */
export const CONTENT_REPORT_STATUS = {
  CREATED: 'CREATED',
  IGNORED: 'IGNORED',
  HIDDEN: 'HID',
} as const;

export const CONTENT_REPORT_REASON_TYPE = {
  SPAM: 'SPAM',
  BULLY_THREATEN_HARASS: 'BULLYING_THREATENING_OR_HARASSING',
  VIOLENT_PORN_SEX: 'VIOLENT_OR_PORN',
  PRETENDING_SOMEONE: 'PRETENDING_SOMEONE',
  ILLEGAL: 'ILLEGAL',
  OTHERS: 'OTHERS',
} as const;

/**
 * Must have the same keys as CONTENT_REPORT_REASON_TYPE, by which the list below looks up each
 * text.
 */
export const CONTENT_REPORT_REASON_DESCRIPTION = {
  SPAM: 'Spam',
  BULLY_THREATEN_HARASS: 'Bullying, threatening or harassing',
  VIOLENT_PORN_SEX: 'Violent, pornographic, or sexually explicit',
  PRETENDING_SOMEONE: 'Pretending to be someone else',
  ILLEGAL: 'Illegal',
  OTHERS: 'Others',
} as const;

/**
 * Pairs id and text by key, in the order of the type table: VIOLENT_PORN_SEX gives the id
 * 'VIOLENT_OR_PORN'. The cast is needed because Object.keys returns plain strings.
 */
export const CONTENT_REPORT_REASONS = (
  Object.keys(CONTENT_REPORT_REASON_TYPE) as (keyof typeof CONTENT_REPORT_REASON_TYPE)[]
).map((reason) => ({
  id: CONTENT_REPORT_REASON_TYPE[reason],
  description: CONTENT_REPORT_REASON_DESCRIPTION[reason],
}));
