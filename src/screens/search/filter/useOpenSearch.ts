import { useEffect } from 'react';

import { rootNavigation } from '../../../navigation/navigation';
import { useSearchStore } from '../../../store/content/searchStore';

/** A page of a filter is nothing without its search. Opened anew, as in a browser, it gives way to a new one. */
export function useOpenSearch(searchScreenKey: string) {
  useEffect(() => {
    if (!useSearchStore.getState().search[searchScreenKey]) rootNavigation.replace('search-main');
  }, [searchScreenKey]);
}
