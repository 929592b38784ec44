import { View } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { IMAGE_MAX_WIDTH_COMMENT } from '../../baseComponents/Image/displaySize';
import { tw } from '../../baseComponents/v4.5/tw';
import { PostPhotoPreview } from '../Media/PostPhotoPreview';
import { GiphyView } from './GiphyView';

interface CommentMediaViewProps extends Pick<CommentRecord, 'media' | 'giphyId' | 'giphyUrl'> {
  onLongPress?: () => void;
}

/** The pictures of a comment, or else its GIF. */
export function CommentMediaView({ media, giphyId, giphyUrl, onLongPress }: CommentMediaViewProps) {
  if (media?.images?.length) {
    return (
      <View style={tw('mt-tiny')}>
        <PostPhotoPreview data={media.images} isInComment enableGalleryModal onLongPress={onLongPress} />
      </View>
    );
  }
  if (!giphyUrl) return null;
  return (
    <View style={[tw('mt-tiny rounded-md overflow-hidden'), { width: IMAGE_MAX_WIDTH_COMMENT }]}>
      <GiphyView giphy={{ id: giphyId, url: giphyUrl }} onLongPress={onLongPress} />
    </View>
  );
}
