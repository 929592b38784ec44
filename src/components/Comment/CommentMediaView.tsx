import { View } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { IMAGE_MAX_WIDTH_COMMENT } from '../../baseComponents/Image/displaySize';
import { Image } from '../../baseComponents/Image/Image';
import { tw } from '../../baseComponents/v4.5/tw';
import { PostPhotoPreview } from '../Media/PostPhotoPreview';

/** The pictures of a comment, or else its GIF. */
export function CommentMediaView({ media, giphyUrl }: Pick<CommentRecord, 'media' | 'giphyUrl'>) {
  if (media?.images?.length) {
    return (
      <View style={tw('mt-tiny')}>
        <PostPhotoPreview data={media.images} isInComment enableGalleryModal />
      </View>
    );
  }
  if (!giphyUrl) return null;
  const side = IMAGE_MAX_WIDTH_COMMENT;
  return (
    <Image source={{ uri: giphyUrl }} className="mt-tiny rounded-md" style={{ width: side, height: side }} />
  );
}
