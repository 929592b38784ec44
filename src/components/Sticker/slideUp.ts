import type { ReactNode, Ref } from 'react';

export type SlidePosition = 'minimised' | 'expanded' | 'maximised';

export interface SlideHeights {
  minimum: number;
  /** None for a sheet that has no place between closed and full. */
  expanded?: number;
  full: number;
}

/** Points by which a drag has to pass a place. */
const DRAG_BUFFER = 40;

/** Where a sheet goes that a finger lets go of at a height; nothing when it stays. */
export function afterDrag(
  position: SlidePosition,
  height: number,
  { minimum, expanded, full }: SlideHeights,
): SlidePosition | undefined {
  if (expanded) {
    if (position === 'maximised' && height < full - DRAG_BUFFER) return 'expanded';
    if (position === 'minimised' && height > minimum + DRAG_BUFFER) return 'expanded';
    if (position === 'expanded' && height > expanded + DRAG_BUFFER) return 'maximised';
  }
  const [closing, rest] = expanded ? (['expanded', expanded] as const) : (['maximised', full] as const);
  return position === closing && height < rest - DRAG_BUFFER ? 'minimised' : undefined;
}

export interface SlidingPanelHandle {
  /** Lets so much of the panel be seen. */
  moveTo: (height: number, atOnce?: boolean) => void;
}

export interface SlidingPanelProps {
  ref: Ref<SlidingPanelHandle>;
  /** Of the whole panel, of which a part is below the edge. */
  fullHeight: number;
  /** Told how much was to be seen when a finger let go. */
  onRelease: (height: number) => void;
  children: ReactNode;
}
