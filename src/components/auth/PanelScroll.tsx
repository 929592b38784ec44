import type { ReactNode } from 'react';

import { FormScroll } from '../../baseComponents/keyboard/FormScroll';
import { cx, tw } from '../../baseComponents/v4.5/tw';

interface PanelScrollProps {
  /** Takes all room of the card, not only what its content needs. */
  isFull?: boolean;
  /** Puts what is lower than the room into its middle. */
  isCentred?: boolean;
  /** Has its fields at the end, where the keyboard would cover them. */
  endsWithFields?: boolean;
  children: ReactNode;
}

/** The content of a panel. It scrolls where a small phone or the keyboard leaves too little room. */
export const PanelScroll = ({ isFull = false, isCentred = false, ...rest }: PanelScrollProps) => (
  <FormScroll
    {...rest}
    style={tw(isFull ? 'flex-1' : 'grow-0 shrink')}
    contentContainerStyle={tw(cx('p-large gap-large', isCentred && 'grow justify-center'))}
  />
);
