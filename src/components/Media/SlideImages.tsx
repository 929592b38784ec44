import { ScrollView } from 'react-native';

import type { MediaImage } from '../../api/contentTypes';
import {
  getImageSizeDisplayInSlide,
  getOffsetImagesDisplayInSlide,
  IMAGE_SLIDE_SEPARATOR,
  PADDING_EGDE,
} from '../../baseComponents/Image/displaySize';
import { useT } from '../../locales/i18n';
import { mouseSwipe } from '../../platform/mouseSwipe';
import { PhotoCell, type PhotoPress } from './PhotoCell';

interface SlideImagesProps extends Omit<PhotoPress, 'onPress'> {
  images: MediaImage[];
  onPress: (index: number) => void;
}

/** Several pictures side by side. */
export function SlideImages({ images, onPress, ...press }: SlideImagesProps) {
  const t = useT();
  return (
    <ScrollView
      {...mouseSwipe}
      horizontal
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToOffsets={getOffsetImagesDisplayInSlide(images)}
      snapToEnd={false}
      contentContainerStyle={{ gap: IMAGE_SLIDE_SEPARATOR, paddingHorizontal: PADDING_EGDE }}
    >
      {images.map((image, index) => (
        <PhotoCell
          key={`slide_image_${index}`}
          {...press}
          image={image}
          label={`${t('user:report_user.upload_image.text_image')} ${index + 1}/${images.length}`}
          size={getImageSizeDisplayInSlide(image)}
          onPress={() => onPress(index)}
        />
      ))}
    </ScrollView>
  );
}
