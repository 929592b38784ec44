import { getEnv } from '../config/env';
import { QAV_APPLICATION } from '../config/sharedConstants/commonCodes';

/** The services know phones only: a page passes for one. */
export const DEVICE_INFO = {
  deviceId: 'browser',
  deviceName: 'Browser',
  platform: 'ANDROID',
  application: QAV_APPLICATION.QAV_GROUP as string,
};

export const USER_AGENT = `QAV Group Mobile/${getEnv('APP_VERSION')}+0 (Browser)`;
