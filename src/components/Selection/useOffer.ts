import { useEffect, useEffectEvent } from 'react';

import { AppConfig } from '../../config/appConfig';
import type { ChoiceList, ChoiceSearch } from '../../store/content/pickers/choiceLists';
import type { GroupChoices } from '../../store/content/pickers/groupChoices';
import { useDebouncedState } from '../keyboard/useDebouncedState';

/** The items that a picker offers. */
export interface Offer<Item> {
  /** Who has it, as one text. Nobody: there is nothing to ask for. */
  places: string;
  list: ChoiceList<Item>;
  /** Shown in place of the list while there is a text. */
  search: ChoiceSearch<Item>;
  load: (isLoadMore: boolean) => Promise<void>;
  find: (text: string) => Promise<void>;
}

/** The items that these groups offer, for as long as the picker is open. */
export function useGroupOffer<Item extends { id: string }>(
  useChoices: GroupChoices<Item>,
  groupIds: string[],
): Offer<Item> {
  const { list, search, actions } = useChoices();
  useEffect(() => useChoices.getState().reset, [useChoices]);
  return {
    places: groupIds.join(),
    list,
    search,
    load: (isLoadMore) => actions.load(isLoadMore, groupIds),
    find: (text) => actions.find(text, groupIds),
  };
}

/** Asks for an offer, and for what is typed into the field above it. */
export function useOfferSearch<Item>({ places, load, find }: Offer<Item>) {
  const [text, searched, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const begin = useEffectEvent(() => void (places && load(false)));
  useEffect(() => begin(), [places]);
  const look = useEffectEvent((key: string) => void (places && find(key)));
  useEffect(() => look(searched.trim()), [searched, places]);
  return [text, setText] as const;
}
