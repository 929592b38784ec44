import { copyAndTell } from '../../../store/copyAndTell';
import { useCommonController } from '../../../store/session/commonController';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { TrackingEventRecoveryKeyStore as Store } from '../../../utils/tracking/eventValues';
import type { TrackingEventRecoveryKeySource } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { getMainProfileUserName } from '../walletMeasures';
import { saveRecoveryKey } from './saveRecoveryKey';

type Source = (typeof TrackingEventRecoveryKeySource)[keyof typeof TrackingEventRecoveryKeySource];

const track = (key_store: string, source: Source) =>
  trackEvent({ event: TrackingEventChain.RECOVERY_KEY_SECURED, properties: { key_store, source } });

export function copyRecoveryKey(recoveryKey: string, source: Source) {
  track(Store.COPY, source);
  const content = 'chain:wallet_recovery_key:security_key:text_copied_key_to_clipboard';
  void copyAndTell(recoveryKey, { content }, { isSensitive: true });
}

export function downloadRecoveryKey(recoveryKey: string, source: Source) {
  track(Store.DOWNLOAD, source);
  void saveRecoveryKey(recoveryKey, getMainProfileUserName(useCommonController.getState().listProfile));
}
