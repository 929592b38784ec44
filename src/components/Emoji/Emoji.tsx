import {
  Image as PictureInText,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
} from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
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
  /** Stands among words, and grows with them by the text size of the device. */
  isInText?: boolean;
  testID?: string;
}

function StandardEmoji({
  name,
  literal,
  style,
  isInText,
  testID,
}: {
  name: string;
  literal?: string;
  style: StyleProp<TextStyle>;
  isInText?: boolean;
  testID?: string;
}) {
  const characters = useStandardEmoji(name);
  if (characters === null) return literal;
  return characters ? (
    <Text testID={testID ?? 'emoji.unicode'} allowFontScaling={isInText ?? false} style={style}>
      {characters}
    </Text>
  ) : null;
}

export function Emoji(props: EmojiProps) {
  const { emojiName, size, textStyle, customEmojiStyle, literal, isInText, testID } = props;
  const fontSize = size ?? StyleSheet.flatten(textStyle)?.fontSize ?? 14;
  const custom = getCustomEmojisByName(emojiName);
  if (!custom) {
    return (
      <StandardEmoji
        name={emojiName}
        literal={literal}
        isInText={isInText}
        testID={testID}
        style={[textStyle, { fontSize, color: '#000', fontWeight: 'bold' }]}
      />
    );
  }
  const side = fontSize * 1.2;
  const picture = {
    testID: testID ?? 'emoji.image',
    accessibilityLabel: emojiName.replace(/^(qav|react)_/, '').replaceAll('_', ' '),
    source: custom.path,
    style: [customEmojiStyle, { width: side, height: side }],
  };
  // Among words only the platform's own picture keeps the line. It is dear: browsers draw it a second time once loaded.
  return isInText ? (
    <PictureInText {...picture} resizeMode="contain" />
  ) : (
    <Image {...picture} contentFit="contain" />
  );
}
