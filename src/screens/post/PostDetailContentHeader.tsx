import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { PlaceHolderRemoveContent } from '../../baseComponents/PlaceHolderRemoveContent/PlaceHolderRemoveContent';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { RecordHeader } from '../../components/Content/RecordHeader';
import { useContentActions } from '../../components/Content/useContentActions';
import { PostBody } from '../../components/Post/PostBody';
import { PostFooter } from '../../components/Post/PostFooter';
import { RelatedContentsInSeries } from '../../components/Series/RelatedContentsInSeries';
import { isUnpublished } from '../../store/content/isScheduledContent';

interface PostDetailContentHeaderProps {
  data: ContentRecord;
  hasReactPermission: boolean;
  onPressComment: () => void;
}

/** The post itself, above what was said to it. */
export function PostDetailContentHeader({
  data,
  hasReactPermission,
  onPressComment,
}: PostDetailContentHeaderProps) {
  const { id, deleted, reported, isHidden, status } = data;
  const { onAddReaction, onRemoveReaction, onPressMarkSeenPost } = useContentActions(id, 'POST');
  if (deleted) return <PlaceHolderRemoveContent label="post:label_post_deleted" />;
  if (reported) return <PlaceHolderRemoveContent label="common:text_post_reported" />;
  return (
    <View style={tw('bg-colorBackgroundPrimary')}>
      <RecordHeader data={data} type="POST" disabled hasMenu={false} />
      <PostBody data={data} isPostDetail onPressMarkSeenPost={onPressMarkSeenPost} />
      <RelatedContentsInSeries contentId={id} className="mx-large mt-large" />
      {isHidden && (
        <>
          <DividerV45 className="mx-large mt-large" />
          <PostFooter postId={id} />
        </>
      )}
      {!isHidden && !isUnpublished(status) && (
        <View style={tw('pt-large')}>
          <PostFooter
            postId={id}
            hasReactPermission={hasReactPermission}
            onAddReaction={onAddReaction}
            onRemoveReaction={onRemoveReaction}
            onPressComment={onPressComment}
          />
        </View>
      )}
    </View>
  );
}
