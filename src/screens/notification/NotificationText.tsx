import { StyleSheet, Text } from 'react-native';

import type { DecoratedTextRecord } from '../../api/notificationTypes';
import { useTheme } from '../../baseComponents/theme';
import { Emoji } from '../../components/Emoji/Emoji';
import { piecesOf } from './textPieces';

const verifiedUser = ':qav_verified_user:';

/** A text in which the service has marked names and emoji. */
export function NotificationText({ content, testID }: { content?: DecoratedTextRecord; testID?: string }) {
  const { colors } = useTheme();
  if (!content?.text) return null;
  return (
    <Text testID={testID} style={[styles.base, { color: colors.neutral60 }]}>
      {piecesOf(content).map(({ text, look }, place) =>
        look === 'emoji' ? (
          <Emoji
            key={place}
            isInText
            emojiName={text.slice(1, -1)}
            literal={text}
            size={text === verifiedUser ? 12 : 18}
          />
        ) : look ? (
          <Text
            key={place}
            style={[styles.bold, { color: look === 'nft' ? colors.purple50 : colors.neutral80 }]}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  );
}

const styles = StyleSheet.create({
  base: { fontFamily: 'Inter', fontSize: 14, lineHeight: 21 },
  bold: { fontFamily: 'Inter-SemiBold' },
});
