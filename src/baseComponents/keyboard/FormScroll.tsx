import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps, TextInput } from 'react-native';

/** Room for what is wrong with it. */
const belowField = 32;

/** The browser's library knows it by the older name. */
interface FieldState {
  currentlyFocusedInput?: () => ComponentRef<typeof TextInput> | null;
  currentlyFocusedField?: () => ComponentRef<typeof TextInput> | null;
}
const fields = TextInput.State as unknown as FieldState;
const focusedField = () =>
  fields.currentlyFocusedInput ? fields.currentlyFocusedInput() : fields.currentlyFocusedField?.();

interface FormScrollProps extends ScrollViewProps {
  /** Has its fields at the end, where the keyboard would cover them. */
  endsWithFields?: boolean;
  /** For screens that scroll to a part of it themselves. */
  panelRef?: Ref<ComponentRef<typeof ScrollView>>;
}

/** Scrolls a form, and keeps the field in view that a member writes in. A KeyboardSpacer below it makes the room. */
export function FormScroll({ endsWithFields = false, panelRef, ...props }: FormScrollProps) {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  useImperativeHandle(panelRef, () => ref.current!);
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
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...props}
      ref={ref}
      onLayout={(event) => {
        seen.current.height = event.nativeEvent.layout.height;
        props.onLayout?.(event);
        if (!focusedField()) return; // no keyboard has taken the room
        if (endsWithFields) ref.current?.scrollToEnd({ animated: false });
        else showField();
      }}
      onScroll={(event) => {
        seen.current.from = event.nativeEvent.contentOffset.y;
        props.onScroll?.(event);
      }}
      scrollEventThrottle={16}
      onFocus={showField}
    />
  );
}
