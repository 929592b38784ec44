import type { TargetType } from '../../api/contentTypes';
import { reachOf, TouchableFade } from '../../baseComponents/Button/Touchables';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import {
  formatReactionsCountObjectToArrayInEmojiOrder,
  getTopReactions,
  getTotalReactionsByNumber,
} from '../../store/content/reactions';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { useModalStore } from '../../store/modalStore';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { ReactedReactions } from './ReactedReactions';

interface ReactionCounterProps {
  targetId: string;
  target?: TargetType;
  size?: 'normal' | 'small';
}

/** The most frequent reactions and how many there are. A press tells whose they are. */
export function ReactionCounter({ targetId, target = 'POST', size = 'normal' }: ReactionCounterProps) {
  const counts = useReactionsStore((state) => state.reactionsCountByTargetId[targetId]);
  const t = useT();
  const top = getTopReactions(counts).slice(0, 3);
  if (!counts || !top.length) return null;
  const total = getTotalReactionsByNumber(counts);
  const viewDetailReactions = () => {
    const { hideModal, showReactionDetailBottomSheet } = useModalStore.getState().actions;
    hideModal();
    showReactionDetailBottomSheet({
      reactionsCount: formatReactionsCountObjectToArrayInEmojiOrder(counts),
      getDataParam: { target, targetId },
    });
  };
  return (
    <TouchableFade
      aria-label={`${total} ${t('post:button_react', { count: total })}`}
      hitSlop={reachOf(20)}
      onPress={viewDetailReactions}
      // The first bubble has a white edge: what one sees of it begins where everything else does.
      style={tw('flex-row items-center gap-tiny', size === 'normal' && '-ml-xTiny')}
    >
      <ReactedReactions data={top} size={size} />
      <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
        {formatLargeNumber(total)}
      </TextComponentV45>
    </TouchableFade>
  );
}
