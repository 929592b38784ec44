import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { MediaImage } from '../../api/contentTypes';
import {
  fitted,
  getImageSizeDisplaySingle,
  getImageSizeDisplaySingleInComment,
} from '../../baseComponents/Image/displaySize';
import { useT } from '../../locales/i18n';
import { ImageGalleryModal } from './ImageGalleryModal';
import { PhotoCell } from './PhotoCell';
import { SlideImages } from './SlideImages';

interface PostPhotoPreviewProps {
  data?: MediaImage[];
  disabled?: boolean;
  /** A press opens the pictures in full. */
  enableGalleryModal?: boolean;
  /** Comments show their pictures smaller. */
  isInComment?: boolean;
  onLongPress?: () => void;
  onPressMarkSeenPost?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The pictures of a content: one by itself, several in a strip. */
export function PostPhotoPreview({
  data = [],
  disabled,
  enableGalleryModal = false,
  isInComment = false,
  onLongPress,
  onPressMarkSeenPost,
  style,
}: PostPhotoPreviewProps) {
  const t = useT();
  const [openIndex, setOpenIndex] = useState<number>();
  const [first] = data;
  if (!first) return null;
  const open = (index: number) => {
    setOpenIndex(index);
    onPressMarkSeenPost?.();
  };
  const sizeOf = isInComment ? getImageSizeDisplaySingleInComment : getImageSizeDisplaySingle;
  return (
    <View style={style}>
      {data.length === 1 ? (
        <PhotoCell
          image={first}
          label={t('user:report_user.upload_image.text_image')}
          size={fitted(sizeOf(first))}
          disabled={disabled}
          onPress={() => open(0)}
          onLongPress={onLongPress}
        />
      ) : (
        <SlideImages images={data} disabled={disabled} onPress={open} onLongPress={onLongPress} />
      )}
      {enableGalleryModal && (
        <ImageGalleryModal
          visible={openIndex !== undefined}
          source={data}
          initIndex={openIndex}
          onPressClose={() => setOpenIndex(undefined)}
        />
      )}
    </View>
  );
}
