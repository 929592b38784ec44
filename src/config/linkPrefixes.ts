import { getEnv } from './env';

/** The form of the app's own links that the system hands to it. */
export const PREFIX_DEEPLINK_GROUP = `${getEnv('URL_SCHEME')}://`;
export const PREFIX_URL = 'https://';
/** Links that contain the operations console's host are never opened. */
export const PREFIX_DEEPLINK_OPS = getEnv('OPS_DOMAIN');

/** Links of the companion chat app. */
export const chatSchemes = {
  PREFIX_DEEPLINK: `${getEnv('CHAT_URL_SCHEME')}://`,
  CHAT_DOMAIN: getEnv('CHAT_DOMAIN') ?? '',
  PREFIX_HTTPS: PREFIX_URL,
  DEFAULT_CHANNEL: 'town-square',
  FULL_DEEPLINK: `${getEnv('CHAT_URL_SCHEME')}://${getEnv('CHAT_DOMAIN')}/`,
};
