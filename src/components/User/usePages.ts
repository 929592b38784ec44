import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showToastError } from '../../store/modalStore';

interface Page<Item, Mark> {
  list: Item[];
  /** Where the next page begins; nothing after the last one. */
  next?: Mark;
}

interface Pages<Item, Mark> extends Page<Item, Mark> {
  key?: string;
  isLoading: boolean;
  /** The last page could not be loaded. Without any item, nobody knows whether there are some. */
  hasFailed?: boolean;
}

/** A list that grows while one scrolls. Another `key` begins another one; late answers for the last are dropped. */
export function usePages<Item, Mark>(
  key: string | undefined,
  load: (from?: Mark) => Promise<Page<Item, Mark>>,
) {
  const [held, hold] = useState<Pages<Item, Mark>>({ list: [], isLoading: false });
  const latest = useRef(0);
  const pages: Pages<Item, Mark> = held.key === key ? held : { list: [], isLoading: key !== undefined };

  const loadFrom = async (from?: Mark) => {
    const request = ++latest.current;
    const before = from === undefined ? [] : pages.list;
    // What is there stays when a page fails, and the next scroll to the end asks again.
    const page = await load(from).catch((failure: unknown) => {
      if (request === latest.current) showToastError(failure);
      return { list: [], next: from, hasFailed: true };
    });
    if (request === latest.current) hold({ ...page, key, list: [...before, ...page.list], isLoading: false });
  };
  const begin = useEffectEvent(() => void loadFrom());
  useEffect(() => {
    if (key === undefined) return undefined;
    begin();
    return () => {
      latest.current++;
    };
  }, [key]);

  const loadMore = () => {
    if (pages.isLoading || pages.next === undefined) return;
    hold({ ...pages, isLoading: true });
    void loadFrom(pages.next);
  };
  const reload = () => {
    hold({ list: [], key, isLoading: true });
    void loadFrom();
  };
  const { list, isLoading, hasFailed = false } = pages;
  return { list, isLoading, hasFailed, loadMore, reload };
}
