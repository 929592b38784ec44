import type { SpokenLanguageRecord } from '../../../api/groupTypes';
import type { TextKey, Translate } from '../../../locales/i18n';
import { formatDate } from '../../../utils/formatDate';

export const GENDER_STATUS: Record<string, TextKey> = {
  MALE: 'settings:text_male',
  FEMALE: 'settings:text_female',
  OTHERS: 'settings:text_others',
};
export const RELATIONSHIP_STATUS: Record<string, TextKey> = {
  SINGLE: 'settings:text_single',
  IN_A_RELATIONSHIP: 'settings:text_in_relationship',
  ENGAGED: 'settings:text_engaged',
  MARRIED: 'settings:text_married',
};

export const formatPhoneNumber = (phone?: string | null, countryCode?: string | null) =>
  phone && countryCode ? `(${countryCode}) ${phone}` : '';

export const getEndDateText = (
  t: Translate,
  isCurrent?: boolean | null,
  endDate?: string | null,
  language?: string,
) => (isCurrent ? t('common:text_present') : formatDate(endDate, 'MMMM, YYYY', language));

export const getLanguages = (all: SpokenLanguageRecord[], codes: string[] = []) =>
  codes.flatMap((code) => all.find((language) => language.code === code)?.local ?? []).join(', ');

/** The day as it was written down, whatever the time and the zone behind it. */
export const dayOf = (birthday?: string | null) => (birthday ?? '').split('T')[0]!;
export const getBirthday = (birthday?: string | null, language?: string) =>
  formatDate(dayOf(birthday), language === 'vi' ? 'D MMMM, YYYY' : 'MMM D, YYYY', language);
