import type { ReactNode } from 'react';

import { deviceEvents } from '../../platform/deviceEvents';
import { whenMemberGoes } from '../../store/ofMember';
import { createListeners } from '../../utils/listeners';

export const REACTION_BAR_CHANGED = 'reaction-bar-state-change';

export interface ReactionBarProps<Item = { name: string }> {
  data?: readonly Item[];
  renderItem?: (item: Item, index: number) => ReactNode;
  onPressItem?: (item: Item, index: number) => void;
  /** The places of the reactions that the member holds. */
  selectedIndexes?: number[];
}

export interface ReactionBarRequest extends ReactionBarProps {
  /** The window's y of the top edge of what opened the bar. */
  containerPositionY?: number;
  onReactionBarStateChange?: (isOpen: boolean) => void;
  /** The id of the view that opened the bar. */
  idView?: string;
}

let current: ReactionBarRequest | undefined;
const listeners = createListeners();
const change = (next?: ReactionBarRequest) => {
  current = next;
  listeners.tell();
};
const tell = (request: ReactionBarRequest | undefined, isOpen: boolean) => {
  request?.onReactionBarStateChange?.(isOpen);
  deviceEvents.emit(REACTION_BAR_CHANGED, isOpen);
};

/** The one row of reactions that floats above the screens. */
export const reactionPresence = {
  show: (request: ReactionBarRequest) => {
    change(request);
    tell(request, true);
  },
  hide: () => {
    const closed = current;
    change();
    tell(closed, false);
  },
  /** Follows the owner's data while the bar is open. */
  update: (fields: Partial<ReactionBarRequest>) => {
    if (current) change({ ...current, ...fields });
  },
  getIdView: () => current?.idView,
  current: () => current,
  subscribe: listeners.add,
};

whenMemberGoes('reactionBar', reactionPresence.hide);
