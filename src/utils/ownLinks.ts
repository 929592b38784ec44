import { getEnv } from '../config/env';
import { PREFIX_DEEPLINK_GROUP, PREFIX_DEEPLINK_OPS, PREFIX_URL } from '../config/linkPrefixes';

export const getHostNameFromUri = (url = '') => {
  const [, afterScheme = url] = url.split(/:\/\/(.*)/s);
  return afterScheme.replace('www.', '').split('/')[0] ?? '';
};

/** Whether a link leads to the platform's own web site, and so to a screen of the app. */
export const validateQAVGroupDomain = (url?: string) =>
  Boolean(url) && getHostNameFromUri(url) === getEnv('SELF_DOMAIN');

/** Whether a link leads to the operations console, which the app leaves alone. */
export const validateOpsDomain = (url?: string) =>
  Boolean(url && PREFIX_DEEPLINK_OPS && url.includes(PREFIX_DEEPLINK_OPS));

const domain = () => getEnv('SELF_DOMAIN') ?? '';

/** A link of the web site in the form that the system hands to the app. Others stay as they are. */
export const toAppLink = (url: string) =>
  validateQAVGroupDomain(url)
    ? `${PREFIX_DEEPLINK_GROUP}${url.slice(url.indexOf(domain()) + domain().length)}`
    : url;

export const toWebLink = (url: string) =>
  url.replace(PREFIX_DEEPLINK_GROUP, () => `${PREFIX_URL}${domain()}`);
