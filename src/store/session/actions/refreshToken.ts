import { authApi } from '../../../api/authApi';
import type { Tokens } from '../../../api/ports';
import { DEVICE_INFO } from '../../../platform/deviceInfo';
import { isRefusal } from '../../../utils/isRefusal';
import type { Get } from '../../createStore';
import type { AuthState } from '../authController';

async function askFor(refreshToken: string): Promise<Tokens | undefined> {
  try {
    const { data } = await authApi.postRefreshToken({ refreshToken, device: { ...DEVICE_INFO } });
    if (!data?.refreshToken) throw new Error('an answer without tokens');
    const { refreshToken: next, idToken, accessToken, idTokenExpiredAt } = data;
    return { refreshToken: next, idToken, accessToken, expiration: idTokenExpiredAt };
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
}

/** Asks for new tokens and changes nothing. Nothing when the service refuses them; rejects without its answer. */
export function refreshToken(get: Get<AuthState>) {
  /** The service takes each refresh token once: whoever asks meanwhile gets the same answer. */
  const running = new Map<string, Promise<Tokens | undefined>>();
  return async (given?: string) => {
    const token = given ?? get().authUser?.session?.refreshToken;
    if (!token) return undefined;
    const answer = running.get(token) ?? askFor(token).finally(() => running.delete(token));
    running.set(token, answer);
    return answer;
  };
}
