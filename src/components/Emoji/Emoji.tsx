import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { getCustomEmojisByName } from './customEmojis';
import { useStandardEmoji } from './standardEmoji';

interface EmojiProps {
  emojiName: string;
  /** Font size; a picture is 1.2 times as large. */
  size?: number;
  textStyle?: StyleProp<TextStyle>;
  customEmojiStyle?: StyleProp<ImageStyle>;
  /** How it was written: stands for a name that no emoji has. */
  literal?: string;
  testID?: string;
}

function StandardEmoji({
  name,
  literal,
  style,
  testID,
}: {
  name: string;
  literal?: string;
  style: StyleProp<TextStyle>;
  testID?: string;
}) {
  const characters = useStandardEmoji(name);
  if (characters === null) return literal;
  return characters ? (
    <Text testID={testID ?? 'emoji.unicode'} style={style}>
      {characters}
    </Text>
  ) : null;
}

export function Emoji({ emojiName, size, textStyle, customEmojiStyle, literal, testID }: EmojiProps) {
  const fontSize = size ?? StyleSheet.flatten(textStyle)?.fontSize ?? 14;
  const custom = getCustomEmojisByName(emojiName);
  if (!custom) {
    return (
      <StandardEmoji
        name={emojiName}
        literal={literal}
        testID={testID}
        style={[textStyle, { fontSize, color: '#000', fontWeight: 'bold' }]}
      />
    );
  }
  const side = fontSize * 1.2;
  return (
    <Image
      testID={testID ?? 'emoji.image'}
      accessibilityLabel={emojiName.replace(/^(qav|react)_/, '').replaceAll('_', ' ')}
      source={custom.path}
      resizeMode="contain"
      style={[customEmojiStyle, { width: side, height: side }]}
    />
  );
}
