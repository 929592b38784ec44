import {
  digitsRegex,
  firstAndLastWhitespaceCharacterRegex,
  limitCharacterRegex,
  lowercaseLetterRegex,
  specialCharacterRegex,
  uppercaseLetterRegex,
} from '../../utils/regexes';

/** Which rules a new password keeps, in the order in which they are shown. */
export const validateRules = (password: string) => ({
  isLimitCharacter: limitCharacterRegex.test(password),
  isUppercaseLetter: uppercaseLetterRegex.test(password),
  isLowercaseLetter: lowercaseLetterRegex.test(password),
  isDigits: digitsRegex.test(password),
  isSpecialCharacter: specialCharacterRegex.test(password),
  isHasNoWhiteSpaceAtStartOrEnd: password !== '' && !firstAndLastWhitespaceCharacterRegex.test(password),
});
export type PasswordRule = keyof ReturnType<typeof validateRules>;

export const isGoodPassword = (password: string) => Object.values(validateRules(password)).every(Boolean);
