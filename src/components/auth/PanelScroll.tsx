import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { cx, tw } from '../../baseComponents/v4.5/tw';

interface PanelScrollProps {
  /** Takes all room of the card, not only what its content needs. */
  isFull?: boolean;
  /** Puts what is lower than the room into its middle. */
  isCentred?: boolean;
  children: ReactNode;
}

/** The content of a panel. It scrolls where a small phone or the keyboard leaves too little room. */
export const PanelScroll = ({ isFull = false, isCentred = false, children }: PanelScrollProps) => (
  <ScrollView
    bounces={false}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={tw(isFull ? 'flex-1' : 'grow-0 shrink')}
    contentContainerStyle={tw(cx('p-large gap-large', isCentred && 'grow justify-center'))}
  >
    {children}
  </ScrollView>
);
