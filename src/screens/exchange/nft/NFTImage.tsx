import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { tw } from '../../../baseComponents/v4.5/tw';

interface NFTImageProps {
  uri?: string;
  width: number;
  height: number;
}

/** The picture of an NFT, or a drawing while there is none. */
export const NFTImage = ({ uri, width, height }: NFTImageProps) => (
  <View style={tw('self-center')}>
    <Image
      source={uri}
      placeholderSource={imageRegistry.img_nft_empty}
      contentFit="contain"
      style={[{ width, height }, tw('rounded-md')]}
    />
  </View>
);
