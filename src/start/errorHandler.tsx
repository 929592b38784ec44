import { ScrollView, StyleSheet, Text } from 'react-native';

import { colorTokens } from '../baseComponents/v4.5/tokens';
import { copyText } from '../platform/clipboard';
import { captureExceptionWithSentry } from '../platform/crashReporting';
import { restart } from '../platform/restart';
import { showAlert } from '../store/modalStore';

/** Reports a script error. After a fatal one only a restart helps, and the member can tell us what it was. */
export function errorHandler(error: unknown, isFatal = false) {
  captureExceptionWithSentry(error);
  if (!isFatal) return;
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  copyText(message);
  showAlert({
    title: '(×﹏×)',
    isDismissible: false,
    confirmLabel: 'Restart',
    onConfirm: restart,
    style: { width: '90%' },
    children: (
      <ScrollView style={styles.area}>
        <Text style={styles.text}>
          {`Copied error, please send to QAV Devs...\n\nError: Fatal: ${name} ${message}`}
        </Text>
      </ScrollView>
    ),
  });
}

const styles = StyleSheet.create({
  area: { height: 200 },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: colorTokens.colorTextBodyPrimary },
});
