import { t } from '../../locales/i18n';
import { fullNameRegex, userNameRegex } from '../../utils/regexes';

/** What is wrong with a username, or nothing. */
export function validateUserName(value: string) {
  const name = value.toLowerCase();
  if (!name) return t('auth:text_err_user_name_required');
  if (name.length < 3 || name.length > 32) return t('profile:username_rule:character_length');
  if (!/^[a-z]/.test(name)) return t('profile:username_rule:not_allow_start_with_number_or_dot');
  if (!userNameRegex.test(name)) return t('profile:username_rule:not_allow_special_character');
  return undefined;
}

/** What is wrong with a person's name, or nothing. */
export function validateFullName(name: string) {
  if (!name) return t('auth:text_err_full_name_required');
  if (name.length < 3 || name.length > 64) return t('profile:fullname_rule:character_length');
  if (/[0-9]/.test(name)) return t('profile:fullname_rule:not_allow_number');
  if (!fullNameRegex.test(name)) return t('profile:fullname_rule:not_allow_special_character');
  return undefined;
}
