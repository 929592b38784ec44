import { NavigationRouteContext } from '@react-navigation/native';
import { type ReactElement, use, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../baseComponents/v4.5/tw';
import { isAwaited } from '../../store/groups/recordList';
import type { ListSlot } from '../../store/pagedList';
import { FeedList } from '../FeedList/FeedList';
import { LoadFailed } from '../List/LoadFailed';

interface PlaceListProps {
  /** Nothing is asked for while there is no list. */
  list: ListSlot;
  /** Has to stay the same function between renders. */
  renderItem: (id: string) => ReactElement;
  /** Asks for the next page, or for the first one anew. */
  onLoad: (isRefresh?: boolean) => unknown;
  hasRefresh?: boolean;
  /** Others change it too: what is known shows at once, and is asked for anew each time. */
  isRenewed?: boolean;
  header?: ReactElement;
  placeholder: ReactElement;
  empty: ReactElement;
  footer?: ReactElement;
  /** Points between rows, and the usual height of one. */
  gap?: number;
  rowHeight?: number;
  testID?: string;
}

/** Pages of communities or groups: grey rows first, then what there is, and never "nothing" for what has failed. */
export function PlaceList(props: PlaceListProps) {
  const { list, renderItem, onLoad, hasRefresh = true, header, placeholder, empty, footer } = props;
  const { ids, loading, refreshing, hasFailed } = list;
  const hasRows = ids.length > 0;
  const isIdle = !loading && !refreshing && !hasFailed;
  const renew = useEffectEvent(() => {
    if (hasFailed && !hasRows) onLoad();
    else if (props.isRenewed && (hasRows || !list.hasNextPage)) onLoad(true);
  });
  // A tapped notification may be about something new in the list that is open.
  const opened = use(NavigationRouteContext)?.params;
  useEffect(() => renew(), [opened]);
  /** A page may hold nothing that is shown: then the next one is the first to see. */
  const isWaitingForRows = !hasRows && list.hasNextPage && isIdle;
  const loadRows = useEffectEvent(() => onLoad());
  useEffect(() => {
    if (isWaitingForRows) loadRows();
  }, [isWaitingForRows]);

  const isLoading = loading || refreshing || isAwaited(list);
  const failed = <LoadFailed isFooter={hasRows} onRetry={() => void onLoad()} />;
  const end = loading ? (
    <View style={[{ height: 50 }, tw('items-center justify-center')]}>
      <LoadingIndicator size="small" />
    </View>
  ) : (
    (footer ?? <View style={tw('h-small')} />)
  );
  return (
    <FeedList
      role="list"
      testID={props.testID}
      data={ids}
      renderItem={renderItem}
      gap={props.gap ?? 0}
      rowHeight={props.rowHeight ?? 80}
      onEndReached={() => {
        if (hasRows && !hasFailed) onLoad();
      }}
      refreshing={refreshing}
      onRefresh={hasRefresh ? () => void onLoad(true) : undefined}
      header={header}
      empty={isLoading ? placeholder : hasFailed ? failed : empty}
      footer={hasRows ? (hasFailed ? failed : end) : null}
    />
  );
}
