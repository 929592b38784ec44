import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { modelId, modelName, osName, osVersion } from 'expo-device';
import { Platform } from 'react-native';

import { getEnv } from '../config/env';
import { QAV_APPLICATION } from '../config/sharedConstants/commonCodes';

const model = modelName ?? 'Unknown';

/** Sent with everything that begins or renews a session. */
export const DEVICE_INFO = {
  /** Names the model, not the installation: see `deviceId`. */
  deviceId: modelId ?? model,
  deviceName: model,
  platform: Platform.OS === 'ios' ? 'IOS' : 'ANDROID', // the services know no browser
  application: QAV_APPLICATION.QAV_GROUP as string,
};

const version = nativeApplicationVersion ?? getEnv('APP_VERSION');
const system = `${osName ?? Platform.OS}; ${osVersion ?? ''}; ${model}`;

/** What the sockets send as "User-Agent". Android lets no other signs into it, and ends the app over them. */
export const USER_AGENT = `QAV Group Mobile/${version}+${nativeBuildVersion ?? '0'} (${system})`.replace(
  /[^ -~]/g,
  '',
);
