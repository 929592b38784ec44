import { type ComponentRef, type ReactNode, useRef } from 'react';
import { ScrollView, TextInput } from 'react-native';

import { cx, tw } from '../../baseComponents/v4.5/tw';

/** Room for what is wrong with it. */
const belowField = 32;

/** The browser's library knows it by the older name. */
interface FieldState {
  currentlyFocusedInput?: () => ComponentRef<typeof TextInput> | null;
  currentlyFocusedField?: () => ComponentRef<typeof TextInput> | null;
}
const fields = TextInput.State as unknown as FieldState;
const focusedField = () => fields.currentlyFocusedInput?.() ?? fields.currentlyFocusedField?.();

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
  const seen = useRef({ from: 0, height: 0 });

  const showField = () => {
    const panel = ref.current;
    const content = panel?.getInnerViewRef();
    if (!content) return;
    focusedField()?.measureLayout(content, (_left, top, _width, height) => {
      const end = top + height + belowField;
      const { from, height: room } = seen.current;
      if (end > from + room) panel?.scrollTo({ y: end - room, animated: false });
    });
  };
  return (
    <ScrollView
      ref={ref}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        seen.current.height = nativeEvent.layout.height;
        if (!focusedField()) return; // no keyboard has taken the room
        if (endsWithFields) ref.current?.scrollToEnd({ animated: false });
        else showField();
      }}
      onScroll={({ nativeEvent }) => {
        seen.current.from = nativeEvent.contentOffset.y;
      }}
      scrollEventThrottle={16}
      onFocus={showField}
      style={tw(isFull ? 'flex-1' : 'grow-0 shrink')}
      contentContainerStyle={tw(cx('p-large gap-large', isCentred && 'grow justify-center'))}
    >
      {children}
    </ScrollView>
  );
}
