import { useEffect, useState } from 'react';

import { deviceEvents } from '../../platform/deviceEvents';
import { REACTION_BAR_CHANGED } from './reactionPresence';

/** Whether the floating reactions are open: lists stand still then. */
export function useReactionBarStateChange() {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => deviceEvents.on(REACTION_BAR_CHANGED, setOpen), []);
  return isOpen;
}
