import { getEnv, type SettingName } from '../config/env';

export interface ApiProvider {
  /** Chooses the headers that a request carries, and whether its session is refreshed. */
  readonly name: string;
  /** What the paths of the service are appended to. Empty where every request has an address of its own. */
  readonly url: string;
}

const service = (name: string, setting?: SettingName, path = ''): ApiProvider => ({
  name,
  get url() {
    return setting ? `${getEnv(setting) ?? ''}${path}` : '';
  },
});

export const apiProviders = {
  orve: service('Orve', 'ORVE_API', '/v1/group/'),
  orveFeed: service('OrveFeed', 'ORVE_API', '/v1/content/'),
  orveNotification: service('OrveNotification', 'ORVE_API', '/v3/notification/'),
  orveUpload: service('OrveUpload', 'ORVE_API', '/v1/upload/'),
  orveUploadS3: service('s3'),
  orveMaintenance: service('OrveMaintenance'),
  orveUser: service('OrveUser', 'ORVE_API', '/v1/user/'),
  orveUserEkyc: service('OrveUserEkyc', 'ORVE_API', '/v1/user/me/ekyc/'),
  orveReward: service('OrveReward', 'ORVE_API', '/v1/mission/'),
  orveChat: service('OrveChat', 'ORVE_CHAT_API', '/v4/users/'),
  orveAuth: service('OrveAuth', 'AUTH_API', '/v1/auth/'),
  orveWallet: service('wallet'),
  orveEkycImageUpload: service('ekycImageUpload', 'EKYC_UPLOAD', '/'),
};

/** The version of each service that the app speaks, sent as `x-version-id`. */
export const apiVersionId = {
  content: '1.18.0',
  group: '2.1.0',
  user: '2.2.0',
  notification: '3.0.0',
  reward: undefined,
  authentication: '2.2.0',
};
