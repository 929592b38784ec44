import { StyleSheet, View } from 'react-native';

import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { Emoji } from '../Emoji/Emoji';

/** Points: a bubble, what is drawn in it, and how much of the one before it covers. */
const sizes = { normal: [24, 20, 8], small: [20, 16, 4] } as const;

/** Reactions as a row of bubbles, the first one in front. */
export function ReactedReactions({
  data = [],
  size = 'normal',
}: {
  data?: readonly string[];
  size?: keyof typeof sizes;
}) {
  if (!data.length) return null;
  const [side, emoji, overlap] = sizes[size];
  return (
    <View style={styles.row}>
      {data.map((name, place) => (
        <View
          key={name}
          style={[
            styles.bubble,
            { width: side, height: side, marginLeft: place && -overlap, zIndex: data.length - place },
          ]}
        >
          <Emoji emojiName={name} size={emoji / 1.2} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 12,
    backgroundColor: colorTokens.colorBackgroundSurface,
  },
});
