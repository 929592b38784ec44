import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useCommentInputStore } from '../../store/content/commentInputStore';
import { type PostsState, usePostsStore } from '../../store/content/postsStore';
import { useUserIdAuth } from '../../store/session/authSelectors';

/** Names whom the field below answers. */
export function ReplyingView({ replying }: { replying: NonNullable<PostsState['replyingComment']> }) {
  const t = useT();
  const isMe = useUserIdAuth();
  const person = replying.comment?.actor ?? replying.parentComment?.actor;
  const name = person?.id === isMe ? t('post:label_yourself') : (person?.fullname ?? t('post:someone'));
  const cancel = () => {
    if (useCommentInputStore.getState().createComment.loading) return;
    usePostsStore.getState().actions.setPostDetailReplyingComment(undefined);
  };
  return (
    <View testID="replying_view" style={tw('flex-row items-center px-large pt-small')}>
      <TextComponentV45
        variant="bodySRegular"
        numberOfLines={1}
        color={colorTokens.colorTextSubtitle}
        className="shrink"
      >
        {t('post:label_replying_to')}
        <TextComponentV45 variant="bodySMedium">{name}</TextComponentV45>
      </TextComponentV45>
      <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
        {' • '}
      </TextComponentV45>
      <ButtonV45 hitSlop={14} onPress={cancel}>
        <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
          common:btn_cancel
        </TextComponentV45>
      </ButtonV45>
    </View>
  );
}
