import type { ReactElement } from 'react';

export interface ReorderListProps {
  /** Ids in their order. */
  data: string[];
  /** Draws a row. Its handle is only drawn: the whole row is dragged. */
  renderItem: (id: string) => ReactElement;
  /** Rows have buttons: all the rest of them lies in a `Grip`. */
  hasGrips?: boolean;
  /** A row's name for screen readers. */
  labelOf: (id: string) => string;
  /** Gets all ids in the new order, after each row that has moved. Give the list its new `data` at once. */
  onReorder: (ids: string[]) => void;
  /** For readers on phones, where a row is one thing: what a button in it does otherwise. */
  onRemove?: (id: string) => void;
  /** Rows stay where they are for now, as while an order is being saved. */
  disabled?: boolean;
  header?: ReactElement;
  footer?: ReactElement;
  testID?: string;
}

/** The list with one of its entries somewhere else. */
export function moved<Item>(list: readonly Item[], from: number, to: number) {
  const others = list.filter((_, place) => place !== from);
  return [...others.slice(0, to), list[from]!, ...others.slice(to)];
}
