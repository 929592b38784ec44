import type { AuthTokenRecord } from '../../../api/authTypes';
import type { ApiResponse } from '../../../api/request';
import type { DeletionTokens } from '../authController';
import type { TwoFactorChallengeRecord } from '../loginWithOtpStore';

/** Tokens on their way to a session. */
export interface SignInPayload {
  accessToken: string;
  idToken: string;
  refreshToken: string;
  username: string;
  /** Missing when a new session is made of these tokens first. */
  expiration?: number;
  /** The code of an e-mail invitation to accept afterwards. */
  inviteEmailCode?: string;
}

export const payloadOf = (tokens: AuthTokenRecord, inviteEmailCode?: string): SignInPayload => ({
  accessToken: tokens.accessToken,
  idToken: tokens.idToken,
  refreshToken: tokens.refreshToken,
  username: tokens.username,
  expiration: tokens.idTokenExpiredAt,
  inviteEmailCode,
});

/** What a refused sign-in may carry: the tokens of an account that is to be deleted, or a second-factor challenge. */
export type Refusal = ApiResponse<
  (DeletionTokens & TwoFactorChallengeRecord & { authentication?: DeletionTokens }) | undefined
>;
export type OnError = (failure: Refusal) => void;
