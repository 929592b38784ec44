import { memo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { getCommentsByPostId } from '../../store/content/commentPages';
import { CommentPlaceholder } from './CommentPlaceholder';

interface LoadMoreCommentProps {
  /** A key of the texts. */
  title: string;
  postId: string;
  /** Pages the replies to this comment, in place of the comments on the content. */
  commentId?: string;
  /** Towards older ones; the other one towards newer ones. */
  endCursor?: string | null;
  startCursor?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** Brings one more page to the end of a list at which it stands. */
export const LoadMoreComment = memo(function LoadMoreComment({
  title,
  postId,
  commentId,
  endCursor,
  startCursor,
  style,
}: LoadMoreCommentProps) {
  const [isLoading, setLoading] = useState(false);
  const load = () => {
    const params = { postId, parentId: commentId, endCursor, startCursor };
    void getCommentsByPostId({ params, callbackLoading: setLoading });
  };
  return (
    <View style={style}>
      <ButtonV45
        hitSlop={{ left: 16, right: 16 }}
        disabled={isLoading || !(endCursor ?? startCursor)}
        onPress={load}
        className="flex-row items-center gap-small self-start"
        style={{ minHeight: 44 }}
      >
        <Icon icon="ArrowRotateRight" size={10} tintColor={colorTokens.colorTextButtonLabelSecondary} />
        <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextButtonLabelSecondary}>
          {title}
        </TextComponentV45>
        {isLoading && <LoadingIndicator size="small" />}
      </ButtonV45>
      {/* Above what one reads they would push it down. */}
      {isLoading && startCursor && (
        <View style={{ marginHorizontal: -16 }}>
          <CommentPlaceholder />
          <CommentPlaceholder />
        </View>
      )}
    </View>
  );
});
