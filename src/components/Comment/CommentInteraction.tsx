import { View } from 'react-native';

import type { TargetType } from '../../api/contentTypes';
import { reachOf } from '../../baseComponents/Button/Touchables';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { ReactionButton } from '../Reaction/ReactionButton';
import { ReactionCounter } from '../Reaction/ReactionCounter';

interface CommentInteractionProps {
  commentId: string;
  canReact?: boolean;
  target?: TargetType;
  onPressReply?: () => void;
}

/** The ways to answer a comment, and how many did. */
export function CommentInteraction({
  commentId,
  canReact,
  target = 'COMMENT',
  onPressReply,
}: CommentInteractionProps) {
  const requestFor = (reactionName: string) => ({ targetId: commentId, target, reactionName });
  const { reactTo, unreactFrom } = useReactionsStore.getState().actions;
  return (
    <View style={[{ minHeight: 28 }, tw('flex-row items-center gap-large px-base')]}>
      {canReact && (
        <ReactionButton
          targetId={commentId}
          size="small"
          onAdd={(name) => reactTo(requestFor(name))}
          onRemove={(name) => unreactFrom(requestFor(name))}
        >
          <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
            reaction:like
          </TextComponentV45>
        </ReactionButton>
      )}
      {onPressReply && (
        <ButtonV45 hitSlop={reachOf(18)} onPress={onPressReply}>
          <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
            post:button_reply
          </TextComponentV45>
        </ButtonV45>
      )}
      <View style={tw('flex-1')} />
      <ReactionCounter targetId={commentId} target={target} size="small" />
    </View>
  );
}
