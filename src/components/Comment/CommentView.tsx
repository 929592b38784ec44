import { View } from 'react-native';

import type { CommentRecord, ContentActor } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../navigation/navigation';
import { usePostsStore } from '../../store/content/postsStore';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';
import { CollapsibleText } from '../CollapsibleText/CollapsibleText';
import { ContentAvatar } from '../Content/ContentAvatar';
import { Username } from '../Content/Username';
import { TimeView } from '../Time/TimeView';
import { CommentInteraction } from './CommentInteraction';
import { CommentMediaView } from './CommentMediaView';

const cutLength = 200;

const openUser = ({ id, isDeactivated }: ContentActor = {}) => {
  if (id && !isDeactivated) rootNavigation.navigate('user-profile', { userId: id });
};

interface CommentViewProps {
  comment: CommentRecord;
  postId: string;
  onPressReply?: (comment: CommentRecord) => void;
  onPressMarkSeenPost?: () => void;
}

/** One comment: who wrote it, what it says, and how others answered. */
export function CommentView({ comment, postId, onPressReply, onPressMarkSeenPost }: CommentViewProps) {
  const { id, actor, content, mentions, media, giphyUrl, edited, createdAt, updatedAt } = comment;
  const isAuthor = usePostsStore(({ posts }) => {
    const { scope, actor: author } = posts[postId] ?? {};
    return scope === 'MEMBER' && Boolean(author?.id) && author?.id === actor?.id;
  });
  const canReact = usePostsStore((state) => state.posts[postId]?.setting?.canReact);
  return (
    <View style={tw('flex-row gap-small px-large')}>
      <ContentAvatar
        variant="large"
        showBorder
        source={actor?.avatar}
        aria-label={actor?.fullname}
        isNFT={isUserLinkedNFT(actor?.userNft)}
        showGradient={isShowGradientUserAvatarNFT(actor?.userNft)}
        onPress={() => openUser(actor)}
      />
      <View style={tw('flex-1')}>
        <View style={tw('rounded-lg bg-colorBackgroundSurface p-base')}>
          {isAuthor && (
            <View style={tw('flex-row items-center gap-tiny')}>
              <Icon icon="iconAuthor" size={16} tintColor={colorTokens.colorIconBlueShade} />
              <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextSubtitle}>
                common:author
              </TextComponentV45>
            </View>
          )}
          <View style={tw('flex-row items-center justify-between gap-small')}>
            <View style={tw('shrink')}>
              <Username actor={actor} isShowBadges onPress={() => openUser(actor)} />
            </View>
            <TimeView
              type="short"
              className="shrink-0"
              time={edited ? updatedAt : createdAt}
              textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
            />
          </View>
          {Boolean(content) && (
            <CollapsibleText
              key={id}
              rememberAs={id}
              useMarkdown
              limitMarkdownTypes
              content={content}
              limitLength={cutLength}
              shortLength={cutLength}
              mentions={mentions}
              onPressAudience={openUser}
              onToggleShowTextContent={onPressMarkSeenPost}
              style={tw('mt-tiny')}
            />
          )}
          <CommentMediaView media={media} giphyUrl={giphyUrl} />
        </View>
        <CommentInteraction
          commentId={id}
          canReact={canReact}
          onPressReply={onPressReply && (() => onPressReply(comment))}
        />
      </View>
    </View>
  );
}
