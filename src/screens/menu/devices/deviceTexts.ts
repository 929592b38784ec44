import { QAV_APPLICATION, QAV_PLATFORM } from '../../../config/sharedConstants/commonCodes';
import type { TextKey } from '../../../locales/i18n';
import { convertName } from '../../../platform/userAgent';

/** Anything but this app is the chat beside it. */
export const applicationLabel = (application?: string): TextKey =>
  application === QAV_APPLICATION.QAV_GROUP ? 'common:text_qav_group' : 'common:text_qav_chat';

export interface Client {
  platform?: string;
  name?: string;
}

/** Browsers go by their name and system. Phones, and browsers that nobody knows, by what they say of themselves. */
export function clientOf({ platform, name }: Client) {
  const { browserName, osName, getUA } = convertName(name);
  const isKnown = platform === QAV_PLATFORM.WEB && browserName !== '' && osName !== '';
  return isKnown ? { browserName, osName, isKnown } : { name: getUA, isKnown };
}
