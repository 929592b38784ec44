import { type ComponentRef, type ReactNode, useRef } from 'react';
import { Keyboard, ScrollView } from 'react-native';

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
export function PanelScroll({
  isFull = false,
  isCentred = false,
  endsWithFields = false,
  children,
}: PanelScrollProps) {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <ScrollView
      ref={ref}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      onLayout={() => {
        if (endsWithFields && Keyboard.isVisible()) ref.current?.scrollToEnd({ animated: false });
      }}
      style={tw(isFull ? 'flex-1' : 'grow-0 shrink')}
      contentContainerStyle={tw(cx('p-large gap-large', isCentred && 'grow justify-center'))}
    >
      {children}
    </ScrollView>
  );
}
