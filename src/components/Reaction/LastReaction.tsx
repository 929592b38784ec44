import { View } from 'react-native';

import { boxedTextScale } from '../../baseComponents/typography';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { Emoji } from '../Emoji/Emoji';

/** The member's own reaction, in place of the plain label. */
export const LastReaction = ({
  reactionName,
  label,
  size = 'normal',
}: {
  reactionName: string;
  label?: string;
  size?: 'normal' | 'small';
}) => (
  <View style={[tw('flex-row items-center'), { columnGap: size === 'normal' ? 2 : 4 }]}>
    <Emoji emojiName={reactionName} size={size === 'normal' ? 20 : 16} />
    <TextComponentV45
      variant="bodySMedium"
      useI18n
      numberOfLines={1}
      maxFontSizeMultiplier={size === 'normal' ? boxedTextScale : undefined}
      color={colorTokens.colorTextBodyPurple}
    >
      {label}
    </TextComponentV45>
  </View>
);
