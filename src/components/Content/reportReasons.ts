import type { TextKey } from '../../locales/i18n';

/** Why a content or a comment can be reported, in the order in which one chooses. */
export const reportReasons: Record<string, TextKey> = {
  SPAM: 'content_report_reasons:spam',
  BULLYING_THREATENING_OR_HARASSING: 'content_report_reasons:bullying_threatening_or_harassing',
  VIOLENT_OR_PORN: 'content_report_reasons:violent_or_porn',
  PRETENDING_SOMEONE: 'content_report_reasons:pretending_someone',
  ILLEGAL: 'content_report_reasons:illegal',
  OTHERS: 'content_report_reasons:others',
};
