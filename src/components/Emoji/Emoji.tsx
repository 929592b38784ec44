import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { getCustomEmojisByName } from './customEmojis';
import { useStandardEmoji } from './standardEmoji';

interface EmojiProps {
  emojiName: string;
  /** Font size; a picture is 1.2 times as large. */
  size?: number;
  textStyle?: StyleProp<TextStyle>;
  customEmojiStyle?: StyleProp<ImageStyle>;
  testID?: string;
}

const StandardEmoji = ({
  name,
  style,
  testID,
}: {
  name: string;
  style: StyleProp<TextStyle>;
  testID?: string;
}) => {
  const characters = useStandardEmoji(name);
  return characters ? (
    <Text testID={testID ?? 'emoji.unicode'} style={style}>
      {characters}
    </Text>
  ) : null;
};

export function Emoji({ emojiName, size, textStyle, customEmojiStyle, testID }: EmojiProps) {
  const fontSize = size ?? StyleSheet.flatten(textStyle)?.fontSize ?? 14;
  const custom = getCustomEmojisByName(emojiName);
  if (!custom) {
    return (
      <StandardEmoji
        name={emojiName}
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
