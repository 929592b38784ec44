import { callsOf } from './endpoints';
import { userApiConfig } from './userApiConfig';

/** All requests to the user service. */
export const userApi = callsOf(userApiConfig);
