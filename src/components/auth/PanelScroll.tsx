import { type ComponentRef, type ReactNode, useRef } from 'react';
import { Keyboard, ScrollView, TextInput } from 'react-native';

import { cx, tw } from '../../baseComponents/v4.5/tw';

/** Room for what is wrong with it. */
const belowField = 32;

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

  /** The keyboard has taken room: what is being typed stays in view. */
  const makeRoom = (height: number) => {
    const panel = ref.current;
    const content = panel?.getInnerViewRef();
    if (endsWithFields) panel?.scrollToEnd({ animated: false });
    else if (content) {
      TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_left, top, _width, fieldHeight) =>
        panel?.scrollTo({ y: Math.max(0, top + fieldHeight + belowField - height), animated: false }),
      );
    }
  };
  return (
    <ScrollView
      ref={ref}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        if (Keyboard.isVisible()) makeRoom(nativeEvent.layout.height);
      }}
      style={tw(isFull ? 'flex-1' : 'grow-0 shrink')}
      contentContainerStyle={tw(cx('p-large gap-large', isCentred && 'grow justify-center'))}
    >
      {children}
    </ScrollView>
  );
}
