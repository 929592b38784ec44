import type { ReactElement, Ref } from 'react';

export interface FeedListHandle {
  scrollToTop: (isAnimated?: boolean) => void;
}

export interface FeedListProps {
  ref?: Ref<FeedListHandle>;
  /** The ids of what the rows show. */
  data: string[];
  /** Has to stay the same function between renders, or every row is drawn again. */
  renderItem: (id: string) => ReactElement;
  /** May be called again while a page is on its way. */
  onEndReached?: () => void;
  /** Every new offset, in points. It must not set any state. */
  onScrollY?: (y: number) => void;
  /** The first rows are on screen. */
  onFirstRows?: () => void;
  refreshing?: boolean;
  onRefresh?: () => void;
  /** How far below the top edge the sign of a refresh turns. */
  refreshOffset?: number;
  scrollEnabled?: boolean;
  /** Points between the rows, and the height of a row until it is known. Contents are tall; give short rows theirs. */
  gap?: number;
  rowHeight?: number;
  /** What readers call it: contents are a feed, anything else a list. */
  role?: 'feed' | 'list';
  header?: ReactElement;
  footer?: ReactElement | null;
  /** Stands above the rows when there are none. */
  empty?: ReactElement | null;
  testID?: string;
}

/** Between the rows, in points. */
export const rowGap = 16;
