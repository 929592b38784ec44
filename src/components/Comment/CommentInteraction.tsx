import { useRef } from 'react';
import { View } from 'react-native';

import type { TargetType } from '../../api/contentTypes';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import {
  getLastOwnerReactionName,
  getSelectedReactionIndexes,
  labelByReactionName,
  reactions,
} from '../../store/content/reactions';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { LastReaction } from '../Reaction/LastReaction';
import { ReactionCounter } from '../Reaction/ReactionCounter';
import { drawReaction } from '../Reaction/drawReaction';
import { ReactionView, type ReactionViewHandle } from '../Reaction/ReactionView';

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
  const t = useT();
  const view = useRef<ReactionViewHandle>(null);
  const owned = useReactionsStore((state) => state.ownerReactionsByTargetId[commentId]);
  const last = getLastOwnerReactionName(owned);
  const selectedIndexes = getSelectedReactionIndexes(owned);
  const requestFor = (reactionName: string) => ({ targetId: commentId, target, reactionName });
  const { reactTo, unreactFrom } = useReactionsStore.getState().actions;
  const title = last && labelByReactionName[last];
  return (
    <View style={[{ minHeight: 28 }, tw('flex-row items-center gap-large px-small')]}>
      {canReact && (
        <ReactionView
          ref={view}
          aria-label={title ? t(title) : t('reaction:like')}
          data={reactions}
          renderItem={drawReaction}
          selectedIndexes={selectedIndexes}
          onPress={() => (last ? view.current?.showReactionBar() : reactTo(requestFor(reactions[0].name)))}
          onPressItem={({ name }, index) =>
            (selectedIndexes.includes(index) ? unreactFrom : reactTo)(requestFor(name))
          }
        >
          {last ? (
            <LastReaction reactionName={last} label={title} size="small" />
          ) : (
            <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
              reaction:like
            </TextComponentV45>
          )}
        </ReactionView>
      )}
      {onPressReply && (
        <ButtonV45 hitSlop={10} onPress={onPressReply}>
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
