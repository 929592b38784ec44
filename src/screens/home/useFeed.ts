import { useEffect, useRef } from 'react';

import { sameMember } from '../../api/memberSession';
import { useMaintenanceNoticeBannerStore } from '../../store/maintenanceNoticeBannerStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { unfoldHeader } from './headerMotion';
import { currentSlot, selectedFilterId, useHomeStore } from './homeStore';

const unfoldDelay = 200;

function getData(refresh = false) {
  void useHomeStore.getState().actions.getDataFeed(refresh);
  void useMaintenanceNoticeBannerStore.getState().actions.checkShowMaintenanceNotice();
}
/** A list asks again and again while one scrolls at its end. */
export const loadMore = () => {
  const { hasNextPage, isLoading, refreshing } = currentSlot(useHomeStore.getState());
  if (hasNextPage && !isLoading && !refreshing) getData();
};
export const refresh = () => getData(true);

/** The first page may come with the screen's code, so that the screen opens with it. */
let isEarlyFor: (() => boolean) | undefined;
export function startFeed() {
  isEarlyFor = sameMember();
  return useHomeStore.getState().actions.getDataFeed(true);
}

/** The feed on screen, and when it is asked for. */
export function useFeed() {
  const attribute = useHomeStore((state) => state.attributeFilter);
  const filterId = useHomeStore(selectedFilterId);
  const slot = useHomeStore(currentSlot);
  const userId = useUserIdAuth();
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const wasOffline = useRef(false);

  // One request serves the first show, a new choice and another member.
  useEffect(() => {
    if (!userId) return;
    const isThere = isEarlyFor?.();
    isEarlyFor = undefined;
    if (!isThere) void useHomeStore.getState().actions.getDataFeed(true);
    const timer = setTimeout(unfoldHeader, unfoldDelay);
    return () => clearTimeout(timer);
  }, [attribute, filterId, userId]);

  useEffect(() => {
    if (!isOnline) wasOffline.current = true;
    else if (wasOffline.current) {
      wasOffline.current = false;
      const { data, hasNextPage, hasFailed } = currentSlot(useHomeStore.getState());
      getData(data.length === 0 || (hasFailed && !hasNextPage));
    }
  }, [isOnline]);

  return { attribute, filterId, slot };
}
