import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

/** The glyph of an emoji's short name, in a square box. */
export function TextEmojiIcon({ name = '', style }: { name?: string; style?: StyleProp<ViewStyle> }) {
  const [glyph, setGlyph] = useState<string>();
  useEffect(() => {
    if (!name) return;
    let isCurrent = true;
    // The table is large, and hardly any icon is an emoji.
    void import('gemoji').then(({ nameToEmoji }) => {
      if (isCurrent) setGlyph(Object.hasOwn(nameToEmoji, name) ? nameToEmoji[name] : undefined);
    });
    return () => {
      isCurrent = false;
    };
  }, [name]);
  const width = Number(StyleSheet.flatten(style)?.width) || 12;
  return (
    <View style={[styles.box, style]}>
      <Text numberOfLines={1} style={{ fontSize: 0.75 * width }}>
        {glyph}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
