import { StyleSheet, Text, View } from 'react-native';

export function JsonBlock({ label, value }: { label: string; value: unknown }) {
  return (
    <View style={styles.block}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.json} selectable>
        {JSON.stringify(value ?? null, null, 2)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4 },
  label: { fontSize: 13, fontWeight: '600', color: '#3C3F45' },
  json: {
    padding: 8,
    borderRadius: 6,
    backgroundColor: '#F1F2F5',
    color: '#23262B',
    fontFamily: 'monospace',
    fontSize: 11,
    lineHeight: 16,
  },
});
