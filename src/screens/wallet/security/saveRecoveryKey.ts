import { Platform } from 'react-native';

import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { ToastType } from '../../../config/toastType';
import { t } from '../../../locales/i18n';
import { saveTextFile } from '../../../platform/textFile';
import { showToast } from '../../../store/modalStore';
import { generateRandomString } from '../../../utils/walletNumbers';

/** Phones with Android have one folder for all apps, so the name says whose key it is. */
const nameOf = (username: string) =>
  Platform.OS === 'ios'
    ? 'recoverykey.txt'
    : `recoverykey_${username.replace(/[^\w.-]/g, '_')}_${generateRandomString(4)}.txt`;

const mayWrite = () =>
  new Promise<boolean>((resolve) => void checkAndRequestPermission('WriteStorage', resolve, false));

/** Saves the recovery key as a text file that the member can find, and says under which name. Never rejects. */
export async function saveRecoveryKey(recoveryKey: string, username = '') {
  if (!(await mayWrite())) {
    showToast({
      type: ToastType.ERROR,
      content: 'chain:wallet_recovery_key:security_key:text_fail_to_download',
    });
    return;
  }
  try {
    const name = await saveTextFile(recoveryKey, nameOf(username));
    showToast({ content: `${name} ${t('chain:wallet_recovery_key:security_key:text_downloaded_file')}` });
  } catch {
    showToast({ type: ToastType.ERROR, content: 'common:text_sorry_something_went_wrong' });
  }
}
