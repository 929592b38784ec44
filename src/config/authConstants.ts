/** Codes by which the authentication and user services refuse. The odd spellings are theirs. */
export const authErrors = {
  USER_EMAIL_EXISTED: 'user.email.existed',
  USER_USER_NAME_EXISTED: 'user.username.existed',
  USER_EXISTED: 'user.existed',
  BASIC_INFO_REQUIRED: 'auth.oath.basic_info_required',
  USER_DEACTIVATED: 'auth.user_deactivated',
  INVITATION_EMAIL_MISMATCH: 'auth.invitation.email_mismatch',
  PASSWORD_CREATED: 'user.password_created',
  NOT_FOUND_USER: 'user.get.not_found',
  LIMIT_EXCEED: 'auth.limit_attempts_exceed',
  EMAIL_LIMIT_EXCEED: 'auth.email_limit_attempts_exceeded',
  USER_NOT_FOUND: 'user.get.not_found',
  USER_EMAIL_NOT_VERIFIED: 'auth.user_email_not_verified',
  PASSWORD_LIMIT_EXCEED: 'auth.password_attempts_exceeded',
  INCORRECT_PASSWORD: 'auth.user_password_not_correct',
  REFRESH_INVALID_TOKEN: 'auth.oath.invalid_token',
  LOGOUT_FAILED: 'auth.logout_failed',
  CONFIRMATION_CODE_INVALID: 'auth.confirmation_code.mismatch',
  CONFIRMATION_CODE_EXPIRED: 'auth.confirmation_code.expired',
  CONFIRMATION_ALREADY_CONFIRMED: 'auth.user_already_confirmed',
  CHANGE_PASSWORD_INVALID_TOKEN: 'auth.oath.invalid_token',
} as const;

/** Messages of the authentication service. */
export const authErrorMessage = {
  USER_IS_DISABLED: 'User is disabled.',
  USER_NOT_EXIST: 'Incorrect username or password.',
} as const;

/**
 * Each value repeats its own key, and ForgotPasswordStage depends on that: it is made from the
 * keys but also has to describe the values.
 */
export const forgotPasswordStages = {
  INPUT_ID: 'INPUT_ID',
  INPUT_CODE_PW: 'INPUT_CODE_PW',
  COMPLETE: 'COMPLETE',
  VERIFY_YOUR_EMAIL: 'VERIFY_YOUR_EMAIL',
} as const;
/**
 * Taken from the keys, so a stage added above joins the union by itself. An entry whose value
 * differed from its key would break it: the type would accept the key and refuse the value that
 * the constant holds.
 */
export type ForgotPasswordStage = keyof typeof forgotPasswordStages;

/** Digits of a code that the authentication service sends. */
export const CONFIRMATION_CODE_DIGIT_LENGTH = 6;

/** The names of form fields: errors are set and read by them. */
export const FieldNameType = {
  EMAIL: 'email',
  INVITED_EMAIL: 'invitedEmail',
  FULL_NAME: 'fullName',
  USER_NAME: 'userName',
  PASSWORD: 'password',
  NEW_PASSWORD: 'newPassword',
  CONFIRM_PASSWORD: 'confirmPassword',
  CODE: 'code',
} as const;

/**
 * The constant and the type below share one name, so a single import serves both as a value and as
 * a type.
 */
export const Provider = { Google: 'Google', Facebook: 'Facebook', Apple: 'Apple' } as const;
/**
 * The union 'Google' | 'Facebook' | 'Apple', with capitals as in the keys; a lower-case 'google'
 * does not compile.
 */
export type Provider = keyof typeof Provider;

/**
 * Upper-case values equal to their keys, unlike the lower-case ones of TWO_FACTOR_STATUS.
 */
export const TwoFactorType = { EMAIL: 'EMAIL', DEDICATED_APP: 'DEDICATED_APP' } as const;
/**
 * Covers the values as well as the keys only while the two stay identical.
 */
export type TwoFactorType = keyof typeof TwoFactorType;

/**
 * Keys and values differ in case: ENABLE holds 'enable'. Compare with the constant's value, since
 * a test against 'ENABLE' fails.
 */
export const TWO_FACTOR_STATUS = { ENABLE: 'enable', DISABLE: 'disable' } as const;

/**
 * The values drop the underscore of their keys, so SIGN_UP is 'signup'; a keyof type would not
 * describe them.
 */
export const VerifyYourEmailPreviousScreen = { SIGN_UP: 'signup', SIGN_IN: 'signin' } as const;

/** Panels of the sign-in screen, one at a time. */
export const LOGIN_IN_COMPONENT = {
  LOGIN_WITH_EMAIL: 'login_with_email',
  VERIFY_YOUR_EMAIL: 'verify_your_email',
  LOGIN_WITH_INVITED_EMAIL: 'invited_email',
  LOGIN_WITH_2FA: 'login_with_2fa',
  DELETION_ACCOUNT: 'deletion_account',
  CONFIRM_USER: 'confirm_user',
  LOGIN_WITH_SOCIAL: 'login_with_social',
} as const;

/** Panels of the sign-up screen. */
export const SIGN_UP_COMPONENTS = {
  GENERAL_SIGN_UP: 'general_sign_up',
  SIGN_UP_WITH_EMAIL: 'sign_up_with_email',
  VERIFY_YOUR_EMAIL: 'verify_your_email',
  SIGN_UP_WITH_INVITED_EMAIL: 'invited_email',
  SIGN_UP_WITH_SOCIAL: 'sign_up_with_social',
  CONFIRM_USER: 'confirm_user',
  INVITATION_LINK_IS_INVALID: 'invitation_link_is_invalid',
} as const;
