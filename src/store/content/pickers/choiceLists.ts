import type { CursorPage } from '../../../api/contentTypes';
import type { ApiResponse } from '../../../api/request';
import { latestRequest } from '../../latestRequest';
import { showToastError } from '../../modalStore';

/** What a picker offers, page by page, as a store holds it. */
export interface ChoiceList<Item> {
  items: Item[];
  loading: boolean;
  hasNextPage: boolean;
  /** The last page could not be loaded. Without any item, nobody knows whether there are some. */
  hasFailed: boolean;
}

/** What was found for one text. While there is none, the picker shows its list. */
export interface ChoiceSearch<Item> extends ChoiceList<Item> {
  key: string;
}

export const noChoices = { items: [], loading: false, hasNextPage: true, hasFailed: false };

type Step = '' | 'Success' | 'Failed';
type Ask<Item> = (offset: number) => Promise<ApiResponse<CursorPage<Item>>>;

interface Slot<List> {
  read: () => List;
  write: (changes: Partial<List>, step: Step) => void;
}

/**
 * Loads what one picker offers. A first page always goes out and overtakes whatever is on its way; a next one is asked
 * for once, and again where it has failed. Of searches only the latest counts, and each has a single page.
 */
export function choiceLists() {
  const requests = latestRequest();

  async function load<Item extends { id: string }>(
    name: 'list' | 'search',
    { write }: Slot<ChoiceList<Item>>,
    held: Item[],
    ask: Ask<Item>,
  ) {
    await requests.send({
      key: name,
      ask: () => ask(held.length),
      take: ({ data }) => {
        const { list = [], meta = {} } = data ?? {};
        // What was added meanwhile moves the pages.
        const fresh = list.filter(({ id }) => !held.some((item) => item.id === id));
        const items = [...held, ...fresh];
        const isMore = meta.hasNextPage ?? items.length < (meta.total ?? 0);
        write({ items, loading: false, hasNextPage: fresh.length > 0 && isMore }, 'Success');
      },
      fail: (failure) => {
        write({ loading: false, hasFailed: true }, 'Failed');
        showToastError(failure);
      },
    });
  }

  return {
    getPage: async <Item extends { id: string }>(
      slot: Slot<ChoiceList<Item>>,
      isLoadMore: boolean,
      ask: Ask<Item>,
    ) => {
      const { items, loading, hasNextPage } = slot.read();
      if (isLoadMore && (loading || !hasNextPage)) return;
      slot.write({ loading: true, hasFailed: false }, '');
      await load('list', slot, isLoadMore ? items : [], ask);
    },
    /** Without a text it goes back to the list. */
    search: async <Item extends { id: string }>(
      { read, write }: Slot<ChoiceSearch<Item>>,
      key: string,
      ask: Ask<Item>,
    ) => {
      write({ ...noChoices, key, loading: key !== '' }, '');
      if (key) await load('search', { read, write }, [], ask);
      else requests.drop('search');
    },
    /** What is still on its way counts no more. */
    drop: () => {
      requests.drop('list');
      requests.drop('search');
    },
  };
}
