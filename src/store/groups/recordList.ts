import { convertArrayToObject } from '../../utils/convertArrayToObject';
import { emptyList, type ListSlot } from '../pagedList';

/** A paged list that keeps its records beside their ids. */
export interface RecordList<Item> extends ListSlot {
  items: Record<string, Item>;
}

export const emptyRecords = <Item>(): RecordList<Item> => ({ ...emptyList, items: {} });

/** Nobody knows yet whether there is something to show: the list shows grey rows. */
export const isAwaited = ({ ids, hasNextPage, hasFailed }: ListSlot) =>
  !ids.length && hasNextPage && !hasFailed;

/** The first page takes the place of all records, a further one comes to them. */
export const mergeItems = <Item extends { id: string }>(
  items: Record<string, Item>,
  fresh: Item[],
  isFirst: boolean,
) => ({ ...(!isFirst && items), ...convertArrayToObject(fresh) });
