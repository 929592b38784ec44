import { StyleSheet, type TextStyle } from 'react-native';

import { light } from '../../baseComponents/theme';

const { colors } = light;

export const textStyles = StyleSheet.create({
  base: { color: colors.neutral80, fontFamily: 'Inter', fontSize: 14, lineHeight: 21 },
  code: { backgroundColor: colors.gray1, fontFamily: 'Inter' },
  del: { textDecorationLine: 'line-through' },
  emph: { fontStyle: 'italic' },
  strong: { fontWeight: 'bold' },
  mark: { backgroundColor: '#F6EF79', borderRadius: 6, overflow: 'hidden' },
  link: { color: colors.blue50 },
  mention: { fontFamily: 'Inter', fontSize: 14, lineHeight: 21, color: colors.blue50 },
  deactivated: { color: colors.grey40, fontFamily: 'Inter' },
  edited: { color: colors.neutral30 },
  tableHeader: { fontWeight: '700' },
});

const heading = (fontSize: number, lineHeight: number): TextStyle => ({
  fontFamily: 'Inter',
  fontWeight: '500',
  fontSize,
  lineHeight,
});
export const headingStyles = StyleSheet.create({
  1: heading(22, 33),
  2: heading(18, 27),
  3: heading(16, 24),
  4: heading(16, 24),
  5: heading(14, 21),
  6: heading(14, 21),
});

/** Below every block, the last one too: who draws something under a text takes it back there. */
export const belowMarkdown = 12;

export const blockStyles = StyleSheet.create({
  following: { marginTop: 6 },
  block: { marginBottom: belowMarkdown },
  rule: { backgroundColor: '#3f4350', height: 0.2857142857142857, marginVertical: 10 },
  quote: {
    flexDirection: 'row',
    backgroundColor: colors.gray1,
    borderLeftWidth: 6,
    borderLeftColor: colors.purple50,
    paddingLeft: 12,
    paddingVertical: 8,
    marginBottom: belowMarkdown,
  },
  fill: { flex: 1 },
  item: { flexDirection: 'row' },
  bullet: { textAlign: 'right', marginRight: 5 },
  image: { width: '100%', height: 200, marginVertical: 12 },
});
