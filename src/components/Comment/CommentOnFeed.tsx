import { Pressable, View } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../navigation/navigation';
import { useCommentsStore } from '../../store/content/commentsStore';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { putMarkSeenPost } from '../../store/content/putMarkSeenPost';
import { useFeatureIsOn } from '../../store/featureFlags';
import { useCommonController } from '../../store/session/commonController';
import { useOwnAvatar } from '../../store/session/ownAvatar';
import { ContentAvatar } from '../Content/ContentAvatar';
import { groupIdsOf } from '../Content/contentHelpers';
import { openContent } from '../Content/openContent';
import { trackContentRead } from '../Content/trackContentRead';
import { useRouteName } from '../Content/useRouteName';
import { CommentItem } from './CommentItem';

const feeds = ['home', 'community-detail', 'group-detail'];

function openToComment(contentId: string) {
  const type = usePostsStore.getState().posts[contentId]?.type === 'POST' ? 'POST' : 'ARTICLE';
  openContent({ id: contentId, type }, { focusComment: true });
  trackContentRead(type, 'COMMENT');
}

/** Looks like a field, and opens the page that has the real one. */
function BoxInputComment({ contentId }: { contentId: string }) {
  const avatar = useOwnAvatar();
  const nft = useCommonController((state) => state.ownershipNFTType);
  return (
    <View style={[{ minHeight: 40 }, tw('flex-row items-center gap-small px-large')]}>
      <ContentAvatar
        variant="large"
        showBorder
        source={avatar}
        isNFT={Boolean(nft)}
        showGradient={nft === 'opounft'}
      />
      <Pressable
        role="button"
        onPress={() => openToComment(contentId)}
        style={tw('flex-1 self-stretch justify-center px-large rounded-pill bg-colorBackgroundSurface')}
      >
        <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextDisable}>
          comment:write_comment
        </TextComponentV45>
      </Pressable>
    </View>
  );
}

interface CommentOnFeedProps {
  contentId: string;
  hasReactPermission?: boolean;
}

/** The latest comment below a card, and the way to write one. */
export function CommentOnFeed({ contentId, hasReactPermission }: CommentOnFeedProps) {
  const isOn = useFeatureIsOn('comment-in-newsfeed');
  const route = useRouteName() ?? '';
  const setting = usePostsStore(postsSelector.getSetting(contentId));
  const commentId = useCommentsStore((state) => state.commentsShowOnFeedByPostId[contentId]);
  const groupIds = usePostsStore((state) => groupIdsOf(state.posts[contentId]));
  if (!isOn || !hasReactPermission || !setting?.canComment || !feeds.includes(route)) return null;
  const openThread = (comment: CommentRecord, replyItem?: CommentRecord) =>
    rootNavigation.navigate('comment-detail', { postId: contentId, commentId: comment.id, replyItem });
  return (
    <View style={tw('pb-large gap-small', !setting.canReact && 'pt-small')}>
      {setting.canReact && <DividerV45 className="mx-large" />}
      {commentId && (
        <CommentItem
          key={commentId}
          commentId={commentId}
          postId={contentId}
          groupIds={groupIds}
          isReplyingComment={false}
          showLoadPrevious={false}
          onPressReply={(comment) => openThread(comment, comment)}
          onPressRepliesComment={(comment) => openThread(comment)}
          onPressMarkSeenPost={() => void putMarkSeenPost(contentId)}
        />
      )}
      <BoxInputComment contentId={contentId} />
    </View>
  );
}
