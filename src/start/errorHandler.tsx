import { ScrollView } from 'react-native';

import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { copyText } from '../platform/clipboard';
import { captureExceptionWithSentry } from '../platform/crashReporting';
import { restart } from '../platform/restart';
import { splash } from '../platform/splash';
import { useModalStore } from '../store/modalStore';

/** Reports a script error. After a fatal one only a restart helps, and the member can tell us what it was. */
export function errorHandler(error: unknown, isFatal = false) {
  captureExceptionWithSentry(error);
  if (!isFatal) return;
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  void copyText(message);
  void splash.hide(); // the alert lies below it
  const { hideAlert, showAlert } = useModalStore.getState().actions;
  hideAlert(); // what one was about to say may be what failed
  showAlert({
    title: '(×﹏×)',
    isDismissible: false,
    isFinal: true,
    confirmLabel: 'Restart',
    onConfirm: restart,
    style: { width: '90%' },
    children: (
      <ScrollView style={{ height: 200 }}>
        <TextComponentV45.BodySMedium>
          {`Copied error, please send to QAV Devs...\n\nError: Fatal: ${name} ${message}`}
        </TextComponentV45.BodySMedium>
      </ScrollView>
    ),
  });
}
