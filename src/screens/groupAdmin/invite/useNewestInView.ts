import { type ComponentRef, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** For a list that grows at its end: what was added last is in view, and what is taken out moves nothing. */
export function useNewestInView(count: number) {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  const shown = useRef(count);
  const onContentSizeChange = () => {
    if (count > shown.current) ref.current?.scrollToEnd();
    shown.current = count;
  };
  return { ref, onContentSizeChange };
}
