import { StyleSheet, Text, View } from 'react-native';

import { getEnv } from '../../config/env';
import { copyText } from '../../platform/clipboard';
import { showToast } from '../../store/modalStore';
import { JsonBlock } from './JsonBlock';
import { PanelButton } from './PanelButton';
import type { ShownEntry } from './useLogEntries';

const longestStatus = 20;

const shortened = (text: string) =>
  text.length > longestStatus ? `${text.slice(0, longestStatus)}...` : text;

export function LogItem({ entry: { type, data: exchange, createdAt } }: { entry: ShownEntry }) {
  const { config, status, isError, data } = exchange;
  const { method = 'get', url, params, data: sent } = config;
  const request = params ?? sent;
  const copy = () => {
    copyText(JSON.stringify({ url, request, reponse: data }, null, 2)); // spelled as its readers know it
    showToast({ content: 'common:text_copied' });
  };
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Text style={[styles.tag, isError && styles.failed]}>{type}</Text>
        <Text style={styles.title}>
          {`${method.toUpperCase()} ${url.replace(getEnv('ORVE_API') ?? '', '')}`}
        </Text>
      </View>
      <View style={styles.row}>
        <Text style={[styles.status, isError && styles.failedStatus]}>
          {shortened(`${isError ? 'Error' : 'Status'} Code: ${status}`)}
        </Text>
        <Text style={styles.time}>{createdAt}</Text>
        <PanelButton label="Copy" onPress={copy} />
      </View>
      {request ? <JsonBlock label="Request" value={request} /> : null}
      <JsonBlock label="Response" value={exchange} />
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#2E7D4F',
    color: '#FFFFFF',
    fontSize: 11,
    fontWeight: '700',
  },
  failed: { backgroundColor: '#B3140F' },
  title: { flex: 1, fontSize: 14, fontWeight: '600', color: '#23262B' },
  status: { flex: 1, fontSize: 13, color: '#2E7D4F' },
  failedStatus: { color: '#B3140F' },
  time: { fontSize: 12, color: '#6B6F78' },
});
