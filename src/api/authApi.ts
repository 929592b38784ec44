import { authApiConfig } from './authApiConfig';
import { callsOf } from './endpoints';

/** All requests to the authentication service. */
export const authApi = callsOf(authApiConfig);
