import { type ReactElement, useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { GroupTreeNode } from '../../api/groupTypes';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { EmptyState } from '../../baseComponents/v4.5/List/EmptyState';
import { mix, tw } from '../../baseComponents/v4.5/tw';
import { useGroupTreeStore } from '../../store/groups/groupTreeStore';
import { convertArrayToObject } from '../../utils/convertArrayToObject';
import { FeedList } from '../FeedList/FeedList';
import type { FeedListProps } from '../FeedList/feedListProps';
import { GroupItem } from './GroupItem';
import { GroupTreeItem, type GroupTreeItemProps } from './GroupTreeItem';

export interface GroupListProps extends Pick<
  FeedListProps,
  'header' | 'empty' | 'onEndReached' | 'refreshing' | 'onRefresh' | 'testID' | 'gap'
> {
  /** "tree" shows each group with those inside it. */
  mode?: 'flat' | 'tree';
  data?: GroupTreeNode[];
  loading?: boolean;
  itemProps?: Partial<GroupTreeItemProps>;
  onPressItem?: (item: GroupTreeNode) => void;
  onToggle?: GroupTreeItemProps['onToggle'];
  /** Unfolds all branches when the list goes. */
  resetOnHide?: boolean;
  footerComponent?: ReactElement;
  styleList?: StyleProp<ViewStyle>;
}

const noResults = <EmptyState source="iconEmpty" size={60} description="common:text_search_no_results" />;

/** Groups as rows, flat or nested. */
export function GroupList({
  mode = 'flat',
  data = [],
  loading = false,
  itemProps,
  onPressItem,
  onToggle,
  resetOnHide = true,
  footerComponent,
  styleList,
  empty = noResults,
  gap = mode === 'flat' ? 8 : 0,
  ...list
}: GroupListProps) {
  useEffect(
    () => () => {
      if (resetOnHide) useGroupTreeStore.getState().reset();
    },
    [resetOnHide],
  );
  const items = convertArrayToObject(data);
  const renderItem = (id: string) => {
    const item = items[id]!;
    return (
      <View style={tw('px-large')}>
        {mode === 'tree' ? (
          <GroupTreeItem {...itemProps} item={item} index={0} onToggle={onToggle} onPress={onPressItem} />
        ) : (
          <GroupItem {...itemProps} item={item} onPress={onPressItem} />
        )}
      </View>
    );
  };
  return (
    <View style={mix('flex-1 bg-colorBackgroundPrimary', styleList)}>
      <FeedList
        {...list}
        role="list"
        data={data.map(({ id }) => id)}
        renderItem={renderItem}
        gap={gap}
        rowHeight={56}
        empty={loading ? null : empty}
        footer={
          <View style={tw('mb-large')}>{loading ? <LoadingIndicator size="small" /> : footerComponent}</View>
        }
      />
    </View>
  );
}
