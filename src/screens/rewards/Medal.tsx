import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { boxedTextScale } from '../../baseComponents/typography';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

const side = 28;

interface MedalProps {
  point?: number;
  /** The medal can't be had yet. */
  isGrey?: boolean;
}

/** What a mission gives: a medal, with how many points it is worth on its lower edge. */
export const Medal = ({ point = 0, isGrey = false }: MedalProps) => (
  <View style={tw('items-center')}>
    <Image
      source={isGrey ? imageRegistry.img_medal_disable : imageRegistry.img_medal}
      style={{ width: side, height: side }}
    />
    <View style={[tw('rounded-pill px-tiny', isGrey ? 'bg-gray-60' : 'bg-purple-50'), { marginTop: -7 }]}>
      <TextComponentV45
        variant="bodySSemiBold"
        maxFontSizeMultiplier={boxedTextScale}
        color={colorTokens.colorTextOnColorStatis}
        style={{ fontSize: 10, lineHeight: 14 }}
      >
        {`x${point}`}
      </TextComponentV45>
    </View>
  </View>
);
