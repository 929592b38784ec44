import type { TextKey } from '../../../locales/i18n';
import { fullNameRegex } from '../../../utils/regexes';

/** Digits have a rule of their own. */
const withoutDigits = (name: string) => name.replaceAll(/[0-9]/g, '');

const rules: [error: TextKey, fails: (name: string) => boolean][] = [
  ['profile:fullname_rule:not_allow_number', (name) => name !== withoutDigits(name)],
  [
    'profile:fullname_rule:not_allow_special_character',
    (name) => withoutDigits(name) !== '' && !fullNameRegex.test(withoutDigits(name)),
  ],
  ['profile:fullname_rule:character_length', (name) => name.length < 3 || name.length > 64],
];

/** What is wrong with a name. The error that is shown already stays as long as it is true. */
export function checkFullName(name: string, current?: TextKey) {
  const failing = rules.filter(([, fails]) => fails(name)).map(([error]) => error);
  return failing.find((error) => error === current) ?? failing[0];
}
