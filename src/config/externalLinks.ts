import { getEnv } from './env';
import { PREFIX_URL } from './linkPrefixes';

const website = `${PREFIX_URL}${getEnv('SELF_DOMAIN')}`;
const arbitrum = `${PREFIX_URL}${getEnv('ARBITRUM_EXPLORER_HOST')}`;

/** Pages outside the app. To those that end in a slash a hash or an address is appended. */
export const POLICY_URL = `${website}/privacy&terms`;
export const POLICY_URL_WALLET = `${website}/terms-of-use`;
export const REPORT_URL = getEnv('REPORT_URL') ?? '';
export const HELP_URL_ORVE = getEnv('HELP_URL') ?? '';
export const ARBISCAN_URL = `${arbitrum}/tx/`;
export const ARBISCAN_ADDRESS_URL = `${arbitrum}/address/`;
export const BSCSCAN_ADDRESS_URL = `${PREFIX_URL}${getEnv('BSC_EXPLORER_HOST')}/address/`;
export const ARTICLE_QUICK_LEARN_URL = `${getEnv('PUBLIC_WEB_URL')}/en/article/${getEnv('WALLET_ARTICLE_ID')}`;
