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
  /** Stands in a box of its own, which doesn't grow with the text size of the device. */
  isBoxed?: boolean;
  testID?: string;
}

function StandardEmoji({
  name,
  literal,
  style,
  isBoxed,
  testID,
}: {
  name: string;
  literal?: string;
  style: StyleProp<TextStyle>;
  isBoxed?: boolean;
  testID?: string;
}) {
  const characters = useStandardEmoji(name);
  if (characters === null) return literal;
  return characters ? (
    <Text testID={testID ?? 'emoji.unicode'} allowFontScaling={!isBoxed} style={style}>
      {characters}
    </Text>
  ) : null;
}

export function Emoji(props: EmojiProps) {
  const { emojiName, size, textStyle, customEmojiStyle, literal, isBoxed, testID } = props;
  const fontSize = size ?? StyleSheet.flatten(textStyle)?.fontSize ?? 14;
  const custom = getCustomEmojisByName(emojiName);
  if (!custom) {
    return (
      <StandardEmoji
        name={emojiName}
        literal={literal}
        isBoxed={isBoxed}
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
