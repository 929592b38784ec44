import { Keyboard, Platform, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { light } from '../../baseComponents/theme';
import { copyText } from '../../platform/clipboard';
import { preventDoubleTap } from '../../utils/preventDoubleTap';
import { getDisplayNameForLanguage } from './codeLanguages';
import { showPanel } from './showPanel';

const linesInPlace = 5;
const numbers = (count: number) => Array.from({ length: count }, (_, line) => line + 1).join('\n');

function CodeDetail({ content }: { content: string }) {
  const count = content.split('\n').length;
  return (
    <ScrollView>
      <View style={styles.row}>
        <Text style={[styles.numbers, count >= 10 && styles.alignEnd]}>{numbers(count)}</Text>
        <ScrollView horizontal>
          <Text selectable style={styles.code}>
            {content}
          </Text>
        </ScrollView>
      </View>
    </ScrollView>
  );
}

const open = preventDoubleTap((content: string, language: string) => {
  Keyboard.dismiss();
  const name = getDisplayNameForLanguage(language);
  showPanel(<CodeDetail content={content} />, name ? `${name} Code` : 'Code');
});

/** The first lines of a code block; a press shows all of it, a long one copies it. */
export function MarkdownCodeBlock({ content, language }: { content: string; language: string }) {
  const lines = content.split('\n');
  const shown = lines.slice(0, linesInPlace);
  const hidden = lines.length - shown.length;
  const name = getDisplayNameForLanguage(language);
  return (
    <Pressable
      role="button"
      style={styles.frame}
      onPress={() => open(content, language)}
      onLongPress={() => void copyText(content)}
    >
      <View style={styles.row}>
        <Text style={styles.numbers}>{numbers(shown.length)}</Text>
        <View style={styles.fill}>
          <View style={styles.rows}>
            {shown.map((text, place) => (
              <Text key={place} style={styles.oneRow} numberOfLines={1} ellipsizeMode="clip">
                {text || ' '}
              </Text>
            ))}
          </View>
          {hidden > 0 && <Text style={styles.more}>{`+${hidden} more`}</Text>}
        </View>
      </View>
      {name !== '' && <Text style={styles.label}>{name}</Text>}
    </Pressable>
  );
}

const { colors } = light;
const line = { fontSize: 12, lineHeight: 18, color: colors.gray50 } as const;
const codeBox = { paddingHorizontal: 6, paddingVertical: 4 } as const;
const asWritten = { whiteSpace: 'pre', textOverflow: 'clip' } as object;
const styles = StyleSheet.create({
  frame: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.gray50,
    borderRadius: 3,
    overflow: 'hidden',
    marginBottom: 12,
  },
  row: { flexDirection: 'row' },
  fill: { flex: 1 },
  numbers: {
    ...line,
    minWidth: 21,
    paddingVertical: 4,
    paddingHorizontal: 3,
    textAlign: 'center',
    backgroundColor: colors.gray5,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: colors.gray50,
  },
  alignEnd: { textAlign: 'right' },
  code: { ...line, ...codeBox, fontFamily: 'Inter' },
  rows: codeBox,
  // Browsers would take the spaces away with which a line begins.
  oneRow: { ...line, fontFamily: 'Inter', ...Platform.select({ web: asWritten }) },
  more: { fontSize: 11, color: colors.gray40, paddingHorizontal: 6, paddingBottom: 4 },
  label: {
    position: 'absolute',
    top: 0,
    right: 0,
    fontSize: 12,
    color: colors.neutral5,
    backgroundColor: colors.neutral70,
    opacity: 0.8,
    paddingHorizontal: 6,
  },
});
