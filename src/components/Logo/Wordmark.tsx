import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

/** The product's mark with its name; white on dark ground. */
export const Wordmark = ({ isOnColor = false }: { isOnColor?: boolean }) => (
  <View role="img" aria-label="Talvimo" style={tw('flex-row items-center gap-small')}>
    <Image
      source={isOnColor ? imageRegistry.logo_talvimo_reverse : imageRegistry.logo_talvimo}
      style={{ width: 30, height: 30, borderRadius: 8 }}
    />
    <TextComponentV45
      aria-hidden
      allowFontScaling={false} // as large as the mark
      variant="h3Bold"
      color={isOnColor ? colorTokens.colorTextOnColorStatis : colorTokens.colorTextBodyPurple}
      style={{ letterSpacing: -0.5 }}
    >
      Talvimo
    </TextComponentV45>
  </View>
);
