import { StyleSheet, Text, View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { MarkdownCodeBlock } from '../Markdown/MarkdownCodeBlock';

interface JsonBlockProps {
  label: string;
  value: unknown;
  /** An answer has thousands of lines: the first ones, and a press shows the others. */
  isShortened?: boolean;
}

export function JsonBlock({ label, value, isShortened }: JsonBlockProps) {
  const json = JSON.stringify(value ?? null, null, 2);
  return (
    <View style={styles.block}>
      <TextComponentV45.BodySMedium>{label}</TextComponentV45.BodySMedium>
      {isShortened ? (
        <MarkdownCodeBlock content={json} language="json" />
      ) : (
        <Text style={styles.json} selectable>
          {json}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4 },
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
