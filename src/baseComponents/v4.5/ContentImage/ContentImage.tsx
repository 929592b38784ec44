import { StyleSheet, View } from 'react-native';

import { Icon } from '../../Icon/Icon';
import type { ImageSource } from '../../Image/formatSource';
import { Image } from '../../Image/Image';
import { imageRegistry } from '../../images';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

interface ContentImageProps {
  /** How many pictures and videos there are; one needs no number. */
  overlayNumber?: number;
  isVideoThumbnail?: boolean;
  imageUrl?: string;
  placeholder?: ImageSource;
}

/** Stands for all the pictures of a content. Fills the box around it. */
export const ContentImage = ({
  overlayNumber = 0,
  isVideoThumbnail = false,
  imageUrl,
  placeholder = imageRegistry.img_thumbnail_default,
}: ContentImageProps) => (
  <View style={{ flex: 1 }}>
    <Image source={imageUrl} placeholderSource={placeholder} style={{ width: '100%', height: '100%' }} />
    {overlayNumber > 1 && (
      <View style={[StyleSheet.absoluteFill, styles.veil, tw('items-center justify-center')]}>
        <TextComponentV45 variant="h4Medium" color={colorTokens.colorTextBodyReversed}>
          {`+${overlayNumber}`}
        </TextComponentV45>
      </View>
    )}
    {isVideoThumbnail && (
      <View style={[StyleSheet.absoluteFill, tw('items-center justify-center')]}>
        <Icon icon="iconPlay" size={48} tintColor={colorTokens.colorIconOnColorStatis} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({ veil: { backgroundColor: 'rgba(18, 18, 18, 0.7)' } });
