// What a build can be told. `app.config.ts` reads this table too, so it stays plain: Node runs it as it stands.

export interface Setting {
  /** What the value says, for the person who fills it in. */
  holds: string;
  /** Used by builds that say nothing else: the local backend, or no service at all. */
  development: string;
  /** A value that is not empty must match it. */
  pattern?: RegExp;
  /** Builds for other environments need no value of their own. */
  isOptional?: boolean;
}

/**
 * A full web address: http or https in lower case, a host, then optionally a slash and a path
 * without spaces. A slash at the end is accepted, unlike in `base`, because such an address is
 * complete as it stands.
 */
const address = /^https?:\/\/[^/\s]+(\/\S*)?$/;
/**
 * Like `address`, but the last character may not be a slash, so a path that starts with one can be
 * appended without doubling it. With the local backend, adding '/ekyc' gives one slash between
 * port and path; the same address with a slash already at its end is refused.
 */
const base = /^https?:\/\/[^/\s]+(\/\S*)?[^/\s]$/;
/**
 * Requires ws or wss, so an http address put here by mistake is refused. After the scheme anything
 * without spaces passes, a path such as '/chat/ws' included.
 */
const socket = /^wss?:\/\/\S+$/;
const host = /^[a-z0-9.-]+(:\d+)?$/i;
const scheme = /^[a-z][a-z0-9+.-]*$/i;
/**
 * At least two parts joined by dots, the first beginning with a letter: 'com.talvimo.chat' passes
 * and 'talvimo' alone does not. The iOS app group and the shared Android user id are held to the
 * same form.
 */
const packageName = /^[a-z][\w-]*(\.[\w-]+)+$/i;
/**
 * Digits only: '0' and '120000' pass, while '-1', '1.5' and '120_000' do not. The setting remains
 * a string, so a reader that calculates with it has to convert it first. The pattern sets no upper
 * limit.
 */
const wholeNumber = /^\d+$/;
/**
 * Exactly 40 letters, digits, underscores or hyphens, so a key that lost a character in copying is
 * refused. It checks the form only: a key entered under the wrong platform or environment still
 * passes.
 */
const siteKey = /^[\w-]{40}$/;
/**
 * One address or several with commas between them; spaces around a comma are allowed, but a space
 * alone does not separate and a comma at the end is refused. AppConfig.superUsers splits at the
 * same commas and spaces, so two addresses written with a comma and a space become two entries.
 */
const emails = /^[^\s,@]+@[^\s,@]+(\s*,\s*[^\s,@]+@[^\s,@]+)*$/;

/**
 * Most local defaults are built from this. It has no slash at its end, both to satisfy `base` and
 * because the templates below add their own. ORVE_CHAT_SOCKET repeats the host and port under its
 * ws scheme, so a change of port has to be made there as well.
 */
const local = 'http://localhost:4000';

/**
 * One row for each setting; a new row is enough to make its name acceptable to getEnv. `satisfies`
 * checks the rows against Setting but keeps the exact keys; an annotation as Record<string,
 * Setting> would turn SettingName into plain string, and misspelled names would compile. The
 * patterns are anchored at both ends, so a value must match as a whole. An empty default beside a
 * pattern is no contradiction, since only values that are not empty are matched. Leave out
 * isOptional where builds for other environments have to bring their own value.
 */
const table = {
  APP_ENV: {
    holds: 'Environment: sbx (sandbox), stg (staging), pre (pre-release) or pro (production)',
    development: 'sbx',
    pattern: /^(sbx|stg|pre|pro)$/,
  },
  APP_NAME: { holds: 'Name of the app, as other apps show it', development: 'Talvimo' },
  APP_VERSION: {
    holds: 'Version of the app, compared with the oldest one supported',
    development: '1.0.0',
    pattern: /^\d+\.\d+\.\d+$/,
  },
  UPDATE_DESC: { holds: 'Short text shown behind the version, but not in production', development: '' },

  ORVE_API: { holds: 'Base address of the platform’s services', development: local, pattern: base },
  AUTH_API: { holds: 'Base address of the authentication service', development: local, pattern: base },
  ORVE_CHAT_API: { holds: 'Base address of the chat service', development: local, pattern: base },
  ORVE_CHAT_SOCKET: {
    holds: 'Address of the chat’s websocket',
    development: 'ws://localhost:4000/chat/ws',
    pattern: socket,
  },
  EKYC_UPLOAD: {
    holds: 'Base address that takes the pictures of an identity check',
    development: `${local}/ekyc`,
    pattern: base,
  },
  MAINTENANCE_URL: {
    holds: 'Address of the maintenance status; when empty, it follows from SELF_DOMAIN',
    development: `${local}/maintenance`,
    pattern: address,
    isOptional: true,
  },
  ARTICLE_EDITOR_URL: {
    holds: 'Address of the page in which articles are written; when empty, it follows from SELF_DOMAIN',
    development: `${local}/article/webview/v1`,
    pattern: address,
    isOptional: true,
  },
  LUCKY_WHEEL_URL: {
    holds: 'Address of the lucky wheel’s page; when empty, it follows from SELF_DOMAIN',
    development: `${local}/lucky-wheel/mobile?isWebview=true`,
    pattern: address,
    isOptional: true,
  },

  SELF_DOMAIN: { holds: 'Host of the platform’s web site', development: 'group.talvimo.test', pattern: host },
  URL_SCHEME: { holds: 'Scheme of the app’s own links', development: 'talvimo', pattern: scheme },
  OPS_DOMAIN: {
    holds: 'Host of the operations console, whose links the app leaves alone',
    development: 'ops.talvimo.test',
    pattern: host,
  },
  CHAT_URL_SCHEME: { holds: 'Scheme of the chat app’s links', development: 'talvimochat', pattern: scheme },
  CHAT_DOMAIN: { holds: 'Host of the chat’s web site', development: 'chat.talvimo.test', pattern: host },
  APP_GROUP_PACKAGE_NAME_IOS: {
    holds: 'App group that this app and the chat app share on iOS',
    development: 'group.com.talvimo.shared',
    pattern: packageName,
  },
  APP_GROUP_PACKAGE_NAME_ANDROID: {
    holds: 'Package name of this app on Android, and its bundle identifier on iOS',
    development: 'com.talvimo.group',
    pattern: packageName,
  },
  APP_CHAT_PACKAGE_NAME_ANDROID: {
    holds: 'Package name of the chat app on Android',
    development: 'com.talvimo.chat',
    pattern: packageName,
  },
  APP_SHARED_USER_ANDROID: {
    holds:
      'User id that this app and the chat app share on Android, where both are signed with one key; without it they hand each other nothing. It can’t change once members have the app',
    development: '',
    pattern: packageName,
  },
  QAV_MYSTERY: {
    holds: 'Passphrase of the preferences shared with the chat app; both are built with the same one',
    development: '',
  },

  REMOTE_CONFIG_CACHE_TIME: {
    holds: 'Shortest time between two readings of the remote configuration, in milliseconds',
    development: '0',
    pattern: wholeNumber,
  },
  FEATURE_FLAG_API: { holds: 'Address of the feature-flag service', development: local, pattern: base },
  FEATURE_FLAG_KEY_TEST: {
    holds: 'Client key of the feature flags for sandbox and staging',
    development: 'sdk-localdevelopment',
    isOptional: true,
  },
  FEATURE_FLAG_KEY_PRERELEASE: {
    holds: 'Client key of the feature flags for pre-release',
    development: '',
  },
  FEATURE_FLAG_KEY_PRODUCTION: { holds: 'Client key of the feature flags for production', development: '' },

  PROXY_URL: { holds: 'Server that analytics events go to', development: '', pattern: address },
  ANALYTICS_TOKEN_STAGING: {
    holds: 'Token of the analytics project for staging',
    development: '',
    pattern: /^[0-9a-f]{32}$/,
  },
  ANALYTICS_TOKEN_PRODUCTION: {
    holds: 'Token of the analytics project for production',
    development: '',
    pattern: /^[0-9a-f]{32}$/,
  },
  ANALYTICS_REWARD_PROFILE: {
    holds:
      'Whether events about rewards also name the member by e-mail address, username and full name: on or off; when empty, on',
    development: 'on',
    pattern: /^(on|off)$/,
    isOptional: true,
  },
  CRASH_REPORT_DSN: {
    holds: 'Address that crash reports go to, with its public key',
    development: '',
    pattern: address,
  },
  SESSION_RECORDING_KEY: {
    holds: 'Project key of the session recording',
    development: '',
    pattern: /^[0-9a-f]{40}$/,
  },

  ORVE_GOOGLE_CLIENT_ID: { holds: 'Client id for signing in with Google', development: '' },
  FACEBOOK_APP_ID: { holds: 'App id for signing in with Facebook', development: '', pattern: wholeNumber },
  FACEBOOK_CLIENT_TOKEN: { holds: 'Client token that goes with the Facebook app id', development: '' },

  RECAPTCHA_KEY_IOS_SBX: {
    holds: 'reCAPTCHA Enterprise site key of the iOS app in sandbox',
    development: '',
    pattern: siteKey,
  },
  RECAPTCHA_KEY_IOS_STG: {
    holds: 'reCAPTCHA Enterprise site key of the iOS app in staging',
    development: '',
    pattern: siteKey,
  },
  RECAPTCHA_KEY_IOS_PRE: {
    holds: 'reCAPTCHA Enterprise site key of the iOS app in pre-release',
    development: '',
    pattern: siteKey,
  },
  RECAPTCHA_KEY_IOS_PRO: {
    holds: 'reCAPTCHA Enterprise site key of the iOS app in production',
    development: '',
    pattern: siteKey,
  },
  RECAPTCHA_KEY_ANDROID_SBX: {
    holds: 'reCAPTCHA Enterprise site key of the Android app in sandbox',
    development: '',
    pattern: siteKey,
  },
  RECAPTCHA_KEY_ANDROID_STG: {
    holds: 'reCAPTCHA Enterprise site key of the Android app in staging',
    development: '',
    pattern: siteKey,
  },
  RECAPTCHA_KEY_ANDROID_PRE: {
    holds: 'reCAPTCHA Enterprise site key of the Android app in pre-release',
    development: '',
    pattern: siteKey,
  },
  RECAPTCHA_KEY_ANDROID_PRO: {
    holds: 'reCAPTCHA Enterprise site key of the Android app in production',
    development: '',
    pattern: siteKey,
  },

  COMM_SERVER_URL: {
    holds: 'Server that connects an outside wallet app',
    development: '',
    pattern: /^(https?|wss?):\/\/\S+$/,
  },
  INFURA_API_KEY: { holds: 'Key of the chain nodes that outside wallets read from', development: '' },
  NEXT_PUBLIC_PROVIDER_RPCURL: {
    holds: 'Chain node that an outside wallet app reads from',
    development: '',
    pattern: address,
  },
  CHAIN_RPC_URL: {
    holds: 'Chain node of the app’s own wallet; when empty, the chain’s public one',
    development: `${local}/chain/node`,
    pattern: address,
    isOptional: true,
  },
  WALLET_KEY_FINGERPRINT: {
    holds:
      'SHA-256 of the key that the wallet service encrypts with, in hexadecimal digits; when empty, any key will do',
    development: '',
    pattern: /^[\da-f]{64}$/i,
    isOptional: true,
  },
  PRICE_TICKER_URL: {
    holds: 'Exchange that tells what the chain’s coin costs',
    development: `${local}/chain`,
    pattern: base,
    isOptional: true,
  },
  BUNDLER_ORIGIN: {
    holds: 'Host beside the platform’s own that is told who pays, for a bundler that asks for a sign-in',
    development: '',
    pattern: /^https?:\/\/[^/\s]+$/,
  },
  MARKETPLACE_ADDRESS: {
    holds:
      'NFT marketplace on the chain, for a wallet service that names none; when empty, the test network’s',
    development: '',
    pattern: /^0x[\da-f]{40}$/i,
  },
  REDEMPTION_START_BLOCK: {
    holds: 'First block that can hold a release of redeemed tokens; when empty, the test network’s',
    development: '',
    pattern: wholeNumber,
  },
  REDEMPTION_HISTORY_START_BLOCK: {
    holds: 'First block whose releases the history shows; when empty, the test network’s',
    development: '',
    pattern: wholeNumber,
  },
  PAYMENT_FOLLOW_TIME: {
    holds:
      'Time for which an accepted payment is followed before its end counts as unknown, in milliseconds; when empty, two minutes',
    development: '',
    pattern: wholeNumber,
  },

  PUBLIC_WEB_URL: {
    holds: 'The app’s public web address, shown in wallet apps',
    development: 'https://talvimo.test',
    pattern: base,
  },
  REPORT_URL: {
    holds: 'Page on which members report a problem',
    development: 'https://talvimo.test/report',
    pattern: address,
  },
  HELP_URL: { holds: 'Help page', development: 'https://talvimo.test/help', pattern: address },
  WALLET_ARTICLE_ID: {
    holds: 'Article on the public web address that explains the wallet',
    development: '6a2f41a3-c54c-4ad0-8f65-1a1f3a7e2b90',
    pattern: /^[\w-]+$/,
  },
  ARBITRUM_EXPLORER_HOST: {
    holds: 'Block explorer of the Arbitrum test network',
    development: 'sepolia.arbiscan.io',
    pattern: host,
  },
  BSC_EXPLORER_HOST: {
    holds: 'Block explorer of the BNB Smart Chain test network',
    development: 'testnet.bscscan.com',
    pattern: host,
  },
  SUPPORT_EMAIL: {
    holds: 'E-mail address of the platform’s support',
    development: 'support@talvimo.test',
    pattern: emails,
  },
  SUPER_USERS: {
    holds: 'E-mail addresses of the staff who may open the debug log anywhere, separated by commas',
    development: '',
    pattern: emails,
  },
} satisfies Record<string, Setting>;

/**
 * The names as a union, so getEnv('SELF_DOMIAN') is a compile error instead of a setting that is
 * silently undefined. env.ts imports only this type, which vanishes when compiled, so that import
 * does not load the table into the app.
 */
export type SettingName = keyof typeof table;
/**
 * The same object under a wider type, not a copy. In the type of `table` a row without `pattern`
 * or `isOptional` lacks that property, so code that goes through all rows could not read it; here
 * both can be read on every row and may be undefined.
 */
export const settings: Record<SettingName, Setting> = table;
