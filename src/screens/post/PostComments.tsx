import { View } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { tw } from '../../baseComponents/v4.5/tw';
import { CommentView } from '../../components/Comment/CommentView';
import { useCommentsStore } from '../../store/content/commentsStore';

const none: string[] = [];

/** A comment with the answers to it. */
function Thread({ id, postId }: { id: string; postId: string }) {
  const comment = useCommentsStore((state) => state.comments[id]);
  if (!comment) return null;
  const replies: CommentRecord[] = comment.child?.list ?? [];
  return (
    <View style={tw('gap-small')}>
      <CommentView comment={comment} postId={postId} />
      {replies.map((reply) => (
        <View key={reply.id} style={{ marginLeft: 48 }}>
          <CommentView comment={reply} postId={postId} />
        </View>
      ))}
    </View>
  );
}

export function PostComments({ postId }: { postId: string }) {
  const ids = useCommentsStore((state) => state.commentsByPostId[postId]?.data) ?? none;
  return (
    <View style={tw('gap-base py-base')}>
      {ids.map((id) => (
        <Thread key={id} id={id} postId={postId} />
      ))}
    </View>
  );
}
