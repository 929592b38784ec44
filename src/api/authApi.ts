import { authApiConfig } from './authApiConfig';
import { callsOf } from './endpoints';

export { authApiConfig } from './authApiConfig';

/** All requests to the authentication service. */
export const authApi = callsOf(authApiConfig);
