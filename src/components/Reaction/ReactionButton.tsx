import { type ReactNode, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { reachOf } from '../../baseComponents/Button/Touchables';
import { useT } from '../../locales/i18n';
import {
  getLastOwnerReactionName,
  getSelectedReactionIndexes,
  labelByReactionName,
  reactions,
} from '../../store/content/reactions';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { drawReaction } from './drawReaction';
import { LastReaction } from './LastReaction';
import { ReactionView, type ReactionViewHandle } from './ReactionView';

interface ReactionButtonProps {
  targetId: string;
  onAdd?: (name: string) => void;
  onRemove?: (name: string) => void;
  /** The button's face while the member has not reacted. */
  children: ReactNode;
  size?: 'small';
  style?: StyleProp<ViewStyle>;
  onReactionBarStateChange?: (isOpen: boolean) => void;
  testID?: string;
}

/** Likes with the first press. Held, or once the member has reacted, it offers all reactions. */
export function ReactionButton({ targetId, onAdd, onRemove, children, size, ...rest }: ReactionButtonProps) {
  const t = useT();
  const view = useRef<ReactionViewHandle>(null);
  const owned = useReactionsStore((state) => state.ownerReactionsByTargetId[targetId]);
  const last = getLastOwnerReactionName(owned);
  const selectedIndexes = getSelectedReactionIndexes(owned);
  const label = last && labelByReactionName[last];
  return (
    <ReactionView
      ref={view}
      aria-label={t(label || 'reaction:like')}
      data={reactions}
      renderItem={drawReaction}
      selectedIndexes={selectedIndexes}
      onPress={() => (last ? view.current?.showReactionBar() : onAdd?.(reactions[0].name))}
      onPressItem={({ name }, index) => (selectedIndexes.includes(index) ? onRemove : onAdd)?.(name)}
      hitSlop={size && reachOf(18)} // the line of a small label
      {...rest}
    >
      {last ? <LastReaction reactionName={last} label={label} size={size} /> : children}
    </ReactionView>
  );
}
