import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { afterDrag, type SlidePosition, type SlidingPanelHandle } from './slideUp';
import { SlidingPanel } from './SlidingPanel';

/** Above the content. */
const grabHeight = 24;

export interface SlideUpHandle {
  show: () => void;
  hide: (atOnce?: boolean) => void;
  expand: () => void;
  maximise: () => void;
  onBackPress: () => void;
}

interface SlideUpModalProps {
  sheetRef: Ref<SlideUpHandle>;
  children: ReactNode;
  /** Kept free above the sheet when it is full. */
  topOffset?: number;
  minHeight?: number;
  /** Of the place in the middle, if it has one. */
  expandHeight?: number;
  maxHeight?: number;
  onOpened?: () => void;
  onClosed?: () => void;
  onExpanded?: () => void;
  onCollapsed?: () => void;
}

/** Slides up from the lower edge, and leaves what lies above it in use. */
export function SlideUpModal({
  sheetRef,
  children,
  topOffset = 0,
  minHeight = 0,
  expandHeight,
  maxHeight,
  onOpened,
  onClosed,
  onExpanded,
  onCollapsed,
}: SlideUpModalProps) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const full = (maxHeight || window.height - insets.top) - topOffset;
  const hasMiddle = expandHeight !== undefined && expandHeight > minHeight;
  const heights = { minimum: minHeight, expanded: hasMiddle ? expandHeight : undefined, full };
  const panel = useRef<SlidingPanelHandle>(null);
  const [position, setPosition] = useState<SlidePosition>('minimised');
  const heightOf = (place: SlidePosition) =>
    ({ minimised: minHeight, expanded: expandHeight ?? full, maximised: full })[place];

  const go = (place: SlidePosition) => {
    panel.current?.moveTo(heightOf(place));
    setPosition(place);
  };
  const handle: SlideUpHandle = {
    show: () => {
      if (expandHeight) handle.expand();
      else handle.maximise();
      onOpened?.();
    },
    hide: (atOnce) => {
      panel.current?.moveTo(0, atOnce);
      setPosition('minimised');
      onClosed?.();
    },
    expand: () => {
      go('expanded');
      if (position === 'maximised') onCollapsed?.();
      else onExpanded?.();
    },
    maximise: () => go('maximised'),
    onBackPress: () => handle.hide(),
  };
  useImperativeHandle(sheetRef, () => handle);

  const release = (height: number) => {
    const next = afterDrag(position, height, heights);
    if (next === 'minimised') handle.hide();
    else if (next === 'expanded') handle.expand();
    else if (next === 'maximised') handle.maximise();
    else panel.current?.moveTo(heightOf(position));
  };
  // While it leaves, the content keeps its place.
  const [shownAt, setShownAt] = useState<SlidePosition>('expanded');
  if (position !== 'minimised' && position !== shownAt) setShownAt(position);
  return (
    <SlidingPanel ref={panel} fullHeight={full} onRelease={release}>
      <View style={{ height: heightOf(shownAt) - grabHeight }}>{children}</View>
    </SlidingPanel>
  );
}
