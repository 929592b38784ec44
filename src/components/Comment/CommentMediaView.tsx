import { View } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { IMAGE_MAX_WIDTH_COMMENT } from '../../baseComponents/Image/displaySize';
import { tw } from '../../baseComponents/v4.5/tw';
import { gifOf } from '../../store/content/commentsStore';
import { PostPhotoPreview } from '../Media/PostPhotoPreview';
import { GiphyView } from './GiphyView';

interface CommentMediaViewProps {
  comment: CommentRecord;
  onLongPress?: () => void;
}

/** The pictures of a comment, or else its GIF. */
export function CommentMediaView({ comment, onLongPress }: CommentMediaViewProps) {
  const { media } = comment;
  const giphy = gifOf(comment);
  if (media?.images?.length) {
    return (
      <View style={tw('mt-tiny')}>
        <PostPhotoPreview data={media.images} isInComment enableGalleryModal onLongPress={onLongPress} />
      </View>
    );
  }
  if (!giphy?.url) return null;
  return (
    <View style={[tw('mt-tiny rounded-md overflow-hidden'), { width: IMAGE_MAX_WIDTH_COMMENT }]}>
      <GiphyView giphy={giphy} onLongPress={onLongPress} />
    </View>
  );
}
