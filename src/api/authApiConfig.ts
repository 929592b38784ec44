import type { AuthTokenRecord, DeviceRecord, LoginLogRecord, SignInBody, SignUpBody } from './authTypes';
import { methodsOf, type Query } from './endpoints';
import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';

const headers = { 'x-version-id': apiVersionId.authentication };
const { get, post, put, remove } = methodsOf(apiProviders.orveAuth, { useRetry: true, headers });

/** What the authentication service answers to. */
export const authApiConfig = {
  // Sign-in, sign-up and sessions
  postSignIn: (data: SignInBody) => post<AuthTokenRecord>('public/login', { data, useRetry: false }),
  postSignOut: (refreshToken: string) => post('public/logout', { data: { refreshToken }, useRetry: false }),
  postConfirmEmailSignUp: (username: string, code: string) =>
    post<{ userId?: string }>('public/confirm-email', { data: { username, code }, useRetry: false }),
  resendVerificationEmail: ({ email, redirectPage }: { email: string; redirectPage: string }) =>
    post(`public/resend-confirmation-code?email=${email}&redirect_page=${redirectPage}`, { useRetry: false }),
  signUp: (data: SignUpBody, securityToken: string) =>
    post<AuthTokenRecord>('public/signup', {
      data,
      headers: { ...headers, 'x-security-token': securityToken },
      useRetry: false,
    }),
  postCreateNewRefreshToken: (data: object) =>
    post<AuthTokenRecord>('public/new-session', { data, useRetry: false }),
  postRefreshToken: (data: object) =>
    post<AuthTokenRecord>('public/refresh-session', { data, useRetry: false }),
  loginWithSocial: (data: object) =>
    post<{ authentication?: AuthTokenRecord }>('public/social-login', { data, useRetry: false }),
  loginWithOtp: (data: object) => post<AuthTokenRecord>('public/login/two-factor', { data }),
  resendOptToEmail2FAInLogin: (session: string) =>
    put('public/login/two-factor/email/resend', { data: { session } }),
  switchProfile: (data: object) => post<AuthTokenRecord>('profiles/switch', { data }),

  // Passwords and referral codes
  postResetPassword: (email: string) => post('public/reset-password', { params: { email } }),
  postConfirmResetPassword: (email: string, code: string, newPassword: string) =>
    post('public/confirm-forgot-password', { data: { email, code, newPassword } }),
  createPassword: (password: string) => post('me/password', { data: { password } }),
  putChangePassword: (data: object) => put('me/password', { data }),
  verifyPersonalRefCode: ({ code }: { code: string }) =>
    get(`public/users/personal-ref/${segment(code)}/verify`),
  checkPersonalRef: (code: string) => get(`public/users/personal-ref/${segment(code)}/public-info`),

  // Devices, login history and two-factor settings
  getLoginLogs: (params: Query) => get<LoginLogRecord[]>('device/login-logs', { params }),
  getMyDevice: (params: Query) => get<DeviceRecord[]>('device/me', { params }),
  forceLogoutDevice: (deviceId: string) => put(`device/${segment(deviceId)}/force-logout`),
  forceLogoutSession: (refreshTokenId: string) =>
    put(`device/session/${segment(refreshTokenId)}/force-logout`),
  get2FAConfig: () => get('two-factor'),
  sendOptToEmail2FA: () => put('two-factor/email/otp'),
  confirmEmail2FA: (otp: string) => put('two-factor/email/toggle', { data: { otp } }),
  generateQR2FAApp: () => get('two-factor/dedicated-app/secret/generate'),
  enable2FAApp: (data: object) => post('two-factor/dedicated-app', { data }),
  disable2FAApp: (otp: string) => remove('two-factor/dedicated-app', { data: { otp } }),
  resendOtpDelete2FAApp: () => put('two-factor/dedicated-app/email-otp'),
};
