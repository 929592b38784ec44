import { StyleSheet, Text, View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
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
    void copyText(JSON.stringify({ url, request, reponse: data }, null, 2)); // spelled as its readers know it
    showToast({ content: 'common:text_copied' });
  };
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Text style={[styles.tag, isError && styles.failed]}>{type}</Text>
        <TextComponentV45.H5Medium className="flex-1">
          {`${method.toUpperCase()} ${url.replace(getEnv('ORVE_API') ?? '', '')}`}
        </TextComponentV45.H5Medium>
      </View>
      <View style={styles.row}>
        <TextComponentV45.BodySMedium
          className={isError ? 'flex-1 text-colorTextBodyDestructive' : 'flex-1 text-colorTextBodySuccess'}
        >
          {shortened(`${isError ? 'Error' : 'Status'} Code: ${status}`)}
        </TextComponentV45.BodySMedium>
        <TextComponentV45.BodySRegular>{createdAt}</TextComponentV45.BodySRegular>
        <PanelButton label="Copy" onPress={copy} />
      </View>
      {request ? <JsonBlock isShortened label="Request" value={request} /> : null}
      <JsonBlock isShortened label="Response" value={exchange} />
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
});
