import { getEnv } from '../config/env';
import { QAV_APPLICATION, QAV_PLATFORM } from '../config/sharedConstants/commonCodes';
import { getDeviceId } from './deviceId';

export const DEVICE_INFO = {
  /** Each browser is a device of its own: one can be signed out without the others. */
  get deviceId() {
    return getDeviceId();
  },
  deviceName: 'Browser',
  platform: QAV_PLATFORM.WEB as string,
  application: QAV_APPLICATION.QAV_GROUP as string,
};

export const USER_AGENT = `QAV Group Mobile/${getEnv('APP_VERSION')}+0 (Browser)`;
