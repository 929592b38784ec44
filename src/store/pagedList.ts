import { latestRequest } from './latestRequest';
import { refusalTeller } from './showFailure';

/** A list that comes page by page, as a store holds it. The records themselves may lie elsewhere. */
export interface ListSlot {
  ids: string[];
  /** A next page is on its way. */
  loading: boolean;
  /** A first page is on its way, and what is there stays until it comes. */
  refreshing: boolean;
  hasNextPage: boolean;
  /** The last page could not be loaded. Without any id, nobody knows whether there is something to show. */
  hasFailed: boolean;
  endCursor: string | null;
}

export const emptyList: ListSlot = {
  ids: [],
  loading: false,
  refreshing: false,
  hasNextPage: true,
  hasFailed: false,
  endCursor: null,
};

/** A page as the services send it: with a cursor, or with the number of all there are. */
export interface Page<Item> {
  list: Item[];
  meta?: { hasNextPage?: boolean; endCursor?: string | null; total?: number };
}

const hasMore = (known: number, { hasNextPage, total = 0 }: NonNullable<Page<unknown>['meta']> = {}) =>
  hasNextPage ?? known < total;

/** For envelopes that hold the list itself as their data. */
export const pageOf = <Item, Meta extends Page<Item>['meta']>({
  data,
  meta,
}: {
  data?: Item[] | null;
  meta?: Meta;
}): Page<Item> | undefined => (data ? { list: data, meta } : undefined);

/** Whether the first page is asked for anew. When `unasked`, no member waits for it, and none hears that it failed. */
export type Refresh = boolean | 'unasked';

interface Load<Slot extends ListSlot, Item> {
  /** Tells lists of one store apart, such as those of several groups. */
  key?: string;
  isRefresh?: Refresh;
  /** Unless the member has pulled, as much as is shown comes anew: they stay where they are. */
  keepsLength?: boolean;
  /** The slot as it stands now. */
  read: () => Slot;
  /** The step completes the label of the change. */
  write: (changes: Partial<Slot>, step: 'Fetching' | 'Success' | 'Failed') => void;
  ask: (from: { offset: number; after: string | null }) => Promise<Page<Item> | undefined>;
  /** Puts the records where they are drawn from, before their ids are listed. */
  keep?: (items: Item[], isFirst: boolean) => void;
  /** Tells of a failure where the list does it in a way of its own. */
  onFail?: (failure: unknown) => void;
}

/**
 * Loads the pages of the lists of one store: `const pages = pagedList()` beside its actions, then
 * `pages.load({ … })` in them. A refresh always goes out and overtakes whatever is on its way; a next page is asked
 * for once. One that fails can be asked for again; beside an empty list a toast says why the service has refused it.
 */
export function pagedList() {
  const { send, drop, current } = latestRequest();
  /** Lists whose first page could not be loaded anew: it is what is tried again. */
  const outdated = new Set<string>();

  function load<Slot extends ListSlot, Item extends { id: string }>(options: Load<Slot, Item>) {
    const { key = '', read, ask, keep } = options;
    const tell = refusalTeller();
    const tellWhenEmpty = (failure: unknown) => {
      if (!read().ids.length) tell(failure);
    };
    const onFail = options.isRefresh === 'unasked' ? undefined : (options.onFail ?? tellWhenEmpty);
    const write = options.write as (
      changes: Partial<ListSlot>,
      step: 'Fetching' | 'Success' | 'Failed',
    ) => void;
    const { ids, endCursor, hasNextPage, hasFailed, loading, refreshing } = read();
    // Of a list that is whole only a refresh can have failed.
    const isOutdated = !hasNextPage || (ids.length > 0 && outdated.has(key));
    const isRefresh = Boolean(options.isRefresh) || (hasFailed && isOutdated && !refreshing);
    if (!isRefresh && (loading || refreshing || !hasNextPage)) return Promise.resolve();

    outdated.delete(key);
    write({ loading: !isRefresh, refreshing: isRefresh, hasFailed: false }, 'Fetching');
    const offset = isRefresh ? 0 : ids.length;
    // Of a whole list one more, for what has come to it.
    const wanted =
      options.keepsLength && isRefresh && options.isRefresh !== true ? ids.length + (hasNextPage ? 0 : 1) : 0;
    return send({
      key,
      ask: async () => {
        const isWanted = current(key);
        const list: Item[] = [];
        let after = isRefresh ? null : endCursor;
        for (;;) {
          const page = await ask({ offset: offset + list.length, after });
          if (!page) throw new Error('The answer holds no list.');
          const { meta } = page;
          list.push(...page.list);
          const isEnough = list.length >= wanted || !page.list.length || !hasMore(list.length, meta);
          if (isEnough || !isWanted()) return { list, meta };
          after = meta?.endCursor ?? null;
        }
      },
      take: ({ list, meta }) => {
        keep?.(list, isRefresh || !offset);
        const fresh = list.map(({ id }) => id);
        // What was added meanwhile moves the pages: a record that is already there keeps its place.
        const all = [...new Set(isRefresh ? fresh : [...read().ids, ...fresh])];
        write(
          {
            ids: all,
            loading: false,
            refreshing: false,
            hasNextPage: hasMore(offset + list.length, meta),
            endCursor: meta?.endCursor ?? null,
          },
          'Success',
        );
      },
      fail: (failure) => {
        if (isRefresh) outdated.add(key);
        write({ loading: false, refreshing: false, hasFailed: true }, 'Failed');
        onFail?.(failure);
      },
    });
  }

  return { load, drop };
}
