import { authApi } from '../../../api/authApi';
import type { Tokens } from '../../../api/ports';
import { DEVICE_INFO } from '../../../platform/deviceInfo';
import type { Get } from '../../createStore';
import type { AuthState } from '../authController';

/** Asks for new tokens and changes nothing. Every failure is nothing. */
export function refreshToken(get: Get<AuthState>) {
  return async (given?: string): Promise<Tokens | undefined> => {
    const current = given ?? get().authUser?.session?.refreshToken;
    if (!current) return undefined;
    try {
      const { data } = await authApi.postRefreshToken({ refreshToken: current, device: { ...DEVICE_INFO } });
      if (!data?.refreshToken) return undefined;
      const { refreshToken: next, idToken, accessToken, idTokenExpiredAt } = data;
      return { refreshToken: next, idToken, accessToken, expiration: idTokenExpiredAt };
    } catch {
      return undefined;
    }
  };
}
