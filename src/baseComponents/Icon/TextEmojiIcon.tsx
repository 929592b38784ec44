import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { own } from '../../utils/own';

/** The glyph of an emoji's short name, in a square box. */
export function TextEmojiIcon({ name = '', style }: { name?: string; style?: StyleProp<ViewStyle> }) {
  const [glyphs, setGlyphs] = useState<Record<string, string>>();
  useEffect(() => {
    // The table is large, and hardly any icon is an emoji.
    void import('gemoji').then(({ nameToEmoji }) => setGlyphs(nameToEmoji));
  }, []);
  const width = Number(StyleSheet.flatten(style)?.width) || 12;
  return (
    <View style={[styles.box, style]}>
      <Text numberOfLines={1} style={{ fontSize: 0.75 * width }}>
        {own(glyphs, name)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
