import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import type { ListSlot } from '../../store/pagedList';

/**
 * For a list that pages of one kind share, each of which empties it when it closes: the page below, which comes back
 * into view then, loads its own again. So does one whose rows were all deleted while there are more.
 */
export function useRefill({ ids, loading, refreshing, hasNextPage, hasFailed }: ListSlot, load: () => void) {
  const isEmptied = !ids.length && hasNextPage && !loading && !refreshing && !hasFailed;
  const isWanted = useIsFocused() && isEmptied;
  // The page itself asks first, when it opens.
  const [hasBegun, setBegun] = useState(false);
  if (!isEmptied && !hasBegun) setBegun(true);
  const refill = useEffectEvent(load);
  useEffect(() => {
    if (isWanted && hasBegun) refill();
  }, [isWanted, hasBegun]);
}
