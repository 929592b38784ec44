import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { FeedList } from '../../components/FeedList/FeedList';
import type { FeedListHandle } from '../../components/FeedList/feedListProps';
import { ListFooter } from '../../components/List/ListFooter';
import { LoadFailed } from '../../components/List/LoadFailed';
import { useTabPressListener } from '../../navigation/navigation';
import { useShallow } from '../../store/createStore';
import { type NotificationTab, useNotificationStore } from '../../store/notificationStore';
import { showItemMenu } from './itemMenu';
import { NoNotificationFound } from './NoNotificationFound';
import { NotificationItem } from './NotificationItem';
import { NotificationPlaceholder } from './NotificationPlaceholder';
import { openNotification } from './openNotification';
import { sendRemovals, useLeavingRow } from './removal';

const drawRow = (id: string) => (
  <NotificationItem key={id} id={id} onPress={openNotification} onPressOption={showItemMenu} />
);

interface NotificationListProps {
  /** How the service calls what the tab holds. */
  type: string;
  keyValue: NotificationTab;
  isActive: boolean;
}

/** One tab of the notification centre. */
export function NotificationList({ type, keyValue, isActive }: NotificationListProps) {
  const list = useRef<FeedListHandle>(null);
  const { loading, isLoadingMore, noMoreData, nextCursor, hasFailed } = useNotificationStore(
    (state) => state[keyValue],
  );
  /** The tab was never loaded: it holds at most what was heard live. */
  const isNew = !noMoreData && !nextCursor;
  const leaving = useLeavingRow((state) => state.id);
  const ids = useNotificationStore(
    ({ notificationList, [keyValue]: tab }) =>
      tab.data.filter((id) => id === leaving || !notificationList[id]?.deleted),
    useShallow,
  );
  const refreshing = useNotificationStore((state) => state.refreshing);
  const { getTabData, loadMore } = useNotificationStore((state) => state.actions);
  const load = (isRefresh = false) =>
    void getTabData({ flag: type, keyValue, ...(isRefresh && { isRefresh }) });
  const loadFirst = useEffectEvent((isWanted: boolean) => {
    const isOnItsWay = useNotificationStore.getState()[keyValue].loading;
    if (isActive && !isOnItsWay && isWanted) load();
  });
  useEffect(() => loadFirst(!ids.length || type === 'UNREAD'), [isActive]);
  useEffect(() => loadFirst(isNew), [isActive, isNew]);
  useTabPressListener((tab) => {
    if (tab === 'notification') list.current?.scrollToTop();
  }, []);

  const refresh = () => {
    sendRemovals();
    load(true);
  };
  const readOn = () => {
    if (ids.length && !hasFailed) void loadMore({ flag: type, keyValue });
  };
  const isKnown = noMoreData && !loading;
  return (
    <FeedList
      ref={list}
      testID={`notification_list.${type.toLowerCase()}`}
      role="list"
      data={ids}
      renderItem={drawRow}
      gap={0}
      rowHeight={132}
      onEndReached={readOn}
      refreshing={isActive && refreshing}
      onRefresh={refresh}
      empty={
        hasFailed && !loading ? (
          <LoadFailed onRetry={() => load()} />
        ) : isKnown ? (
          <NoNotificationFound />
        ) : (
          <NotificationPlaceholder />
        )
      }
      footer={
        ids.length ? (
          <View style={[{ height: 150 }, tw('pt-large')]}>
            <ListFooter
              hasNextPage={!noMoreData || isLoadingMore}
              hasFailed={hasFailed && !isLoadingMore && !loading}
              onRetry={() => (isNew ? load() : void loadMore({ flag: type, keyValue }))}
              end="notification:no_more_notification"
            />
          </View>
        ) : null
      }
    />
  );
}
