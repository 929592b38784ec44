import type { CommentBody, CommentRecord } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { forgetIfGone } from '../../store/content/carryOutOn';
import { useCommentInputStore } from '../../store/content/commentInputStore';
import { getCommentDetail } from '../../store/content/commentPages';
import { useCommentsStore } from '../../store/content/commentsStore';
import { useMentionInputStore } from '../../store/content/mentionInputStore';
import { getMentionsFromContent } from '../../store/content/mentions';
import { showFailure } from '../../store/showFailure';
import { showToastSuccess } from '../../store/showToastSuccess';

interface Edit {
  comment: CommentRecord;
  data: CommentBody;
}

/** Saves a changed comment. Resolves with whether there is nothing left to change: it is saved, or gone. */
export async function editComment({ comment, data }: Edit) {
  const { setCreateComment } = useCommentInputStore.getState().actions;
  const isSame = sameMember();
  const chosen = getMentionsFromContent(data.content ?? '', useMentionInputStore.getState().tempSelected);
  setCreateComment({ loading: true });
  try {
    const body = { ...data, mentions: { ...comment.mentions, ...chosen } };
    const answer = await streamApi.putEditComment(comment.id, body);
    if (!isSame()) return false;
    const { comments, actions } = useCommentsStore.getState();
    const held = comments[comment.id];
    // The list of replies and their count go on as they are here.
    if (answer.data?.id) {
      actions.addToComments({ ...held, ...answer.data, totalReply: held?.totalReply, child: held?.child });
    } else void getCommentDetail({ commentId: comment.id });
    showToastSuccess(answer);
    return true;
  } catch (failure) {
    if (!isSame()) return false;
    showFailure(failure);
    return forgetIfGone(comment.id, failure);
  } finally {
    if (isSame()) setCreateComment({ loading: false });
  }
}
