import type { ReactElement, Ref } from 'react';

export interface FeedListHandle {
  scrollToTop: (isAnimated?: boolean) => void;
  scrollToEnd: (isAnimated?: boolean) => void;
  /** Brings a row to the middle, if it is in the list. */
  scrollToRow: (id: string, isAnimated?: boolean) => void;
}

export interface FeedListProps {
  ref?: Ref<FeedListHandle>;
  /** The ids of what the rows show. */
  data: string[];
  /** Has to stay the same function between renders, or every row is drawn again. */
  renderItem: (id: string) => ReactElement;
  /** May be called again while a page is on its way, and is called again where one has failed. */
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
  /** Between the rows, in points. */
  gap?: number;
  /** Of most rows, until they are known. */
  rowHeight?: number;
  /** Rows that come later are drawn at once: they are small, and stand where one looks. */
  drawsNew?: boolean;
  /** Rows that come above leave what is read in its place, even at the top, where they show otherwise. */
  keepsPosition?: boolean;
  /** Names the list where one page shows several of them: what was read in another one is not looked for in this one. */
  listName?: string;
  /** The list's role for screen readers: contents are a feed, anything else a list. */
  role?: 'feed' | 'list';
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Stands between header and footer when there are no rows. */
  empty?: ReactElement | null;
  testID?: string;
}

export const rowGap = 16;
