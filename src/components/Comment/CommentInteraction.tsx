import { Pressable, View } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { reachOf } from '../../baseComponents/Button/Touchables';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { useMentionInputStore } from '../../store/content/mentionInputStore';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { ReactionButton } from '../Reaction/ReactionButton';
import { ReactionCounter } from '../Reaction/ReactionCounter';

interface CommentInteractionProps {
  comment: CommentRecord;
  canReact?: boolean;
  onPressReply?: (comment: CommentRecord) => void;
  onOpenMenu: () => void;
}

const target = 'COMMENT';

/** The ways to answer a comment, and how many did. */
export function CommentInteraction({ comment, canReact, onPressReply, onOpenMenu }: CommentInteractionProps) {
  const spoken = useSpoken();
  const { id: targetId, actor } = comment;
  const requestFor = (reactionName: string) => ({ targetId, target, reactionName }) as const;
  const { reactTo, unreactFrom } = useReactionsStore.getState().actions;
  const reply = () => {
    // The answer begins with the author's name, which has to lead to them.
    if (actor?.username) useMentionInputStore.getState().addTempSelected({ [actor.username]: actor });
    onPressReply?.(comment);
  };
  return (
    <View style={[{ minHeight: 28 }, tw('flex-row items-center gap-large px-base')]}>
      {canReact && (
        <ReactionButton
          targetId={targetId}
          size="small"
          testID="comment_view.btn_react"
          onAdd={(name) => reactTo(requestFor(name))}
          onRemove={(name) => unreactFrom(requestFor(name))}
        >
          <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
            reaction:like
          </TextComponentV45>
        </ReactionButton>
      )}
      {onPressReply && (
        <ButtonV45 hitSlop={reachOf(18)} onPress={reply}>
          <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
            post:button_reply
          </TextComponentV45>
        </ButtonV45>
      )}
      {/* Fingers hold the comment. Keys, switches and screen readers find its menu here. */}
      <Pressable
        role="button"
        testID="comment_view.menu"
        aria-label={spoken('commentOptions')}
        onPress={onOpenMenu}
        onAccessibilityTap={onOpenMenu}
        style={[tw('flex-1 self-stretch'), { pointerEvents: 'none' }]}
      />
      <ReactionCounter targetId={targetId} target={target} size="small" />
    </View>
  );
}
