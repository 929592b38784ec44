import { type ComponentType, memo, type ReactElement, type Ref } from 'react';
import {
  FlatList,
  type FlatListProps,
  type GestureResponderEvent,
  RefreshControl,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { own } from '../../utils/own';
import { PrimaryItem } from '../User/PrimaryItem';
import { SettingsMenuItem } from './SettingsMenuItem';

export interface ListViewItem {
  id?: string;
  _id?: string;
  path?: string;
  disableClick?: boolean;
  [field: string]: unknown;
}
type Press<Item> = (item: Item, event: GestureResponderEvent) => void;

// oxlint-disable-next-line typescript/no-explicit-any -- each row takes the fields that it knows
type RowComponent = ComponentType<any>;
const listViewItemTypes: Record<string, RowComponent> = {
  menu: SettingsMenuItem,
  primary: PrimaryItem,
};

interface ListViewProps<Item> extends Omit<
  FlatListProps<Item>,
  'data' | 'renderItem' | 'refreshing' | 'onRefresh' | 'style'
> {
  data: Item[];
  type?: string;
  listRef?: Ref<FlatList<Item>>;
  listStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  /** Fills the height that there is. */
  isFullView?: boolean;
  title?: string;
  /** The fields that the rows show. */
  titleField?: string;
  subTitleField?: string;
  onItemPress?: Press<Item>;
  onItemLongPress?: Press<Item>;
  /** Draws the rows in place of the list's own. */
  renderItem?: (item: Item, index: number) => ReactElement | null;
  itemTestID?: string;
  showItemSeparator?: boolean;
  renderItemSeparator?: () => ReactElement;
  loading?: boolean;
  renderLoading?: () => ReactElement;
  loadingMore?: boolean;
  refreshing?: boolean;
  onRefresh?: () => void;
  onLoadMore?: () => void;
  /** In a menu: where the member is. */
  currentPath?: string;
}

function ListViewBase<Item extends ListViewItem>(props: ListViewProps<Item>) {
  const {
    data,
    type = 'primary',
    listRef,
    listStyle,
    containerStyle,
    itemStyle,
    isFullView,
    title,
    titleField = 'title',
    subTitleField = 'subTitle',
    onItemPress,
    onItemLongPress,
    renderItem,
    itemTestID,
    showItemSeparator = true,
    renderItemSeparator,
    loading,
    renderLoading,
    loadingMore,
    refreshing = false,
    onRefresh,
    onLoadMore,
    currentPath,
    ...rest
  } = props;
  const { colors } = useTheme();
  const isOffline = !useNetworkStore(networkSelector.getIsInternetReachable);
  const Row: RowComponent = own(listViewItemTypes, type) ?? PrimaryItem;
  const spinner = <LoadingIndicator size="small" color={colors.gray40} />;

  const drawRow = (item: Item, index: number) => (
    <TouchableFade
      testID={`list_view.item_wrapper.${index}`}
      disabled={isOffline || !onItemPress || Boolean(item.disableClick)}
      onPress={(event) => onItemPress?.(item, event)}
      onLongPress={onItemLongPress && ((event) => onItemLongPress(item, event))}
    >
      <Row
        testID={itemTestID && `${itemTestID}.item.${index}`}
        {...item}
        disabled={isOffline}
        title={item[titleField]}
        subTitle={item[subTitleField]}
        style={itemStyle}
        total={data.length}
        index={index}
        isActive={currentPath !== undefined && type === 'menu' && item.path === currentPath}
      />
    </TouchableFade>
  );
  return (
    <View style={[isFullView && { flex: 1 }, containerStyle]}>
      {Boolean(title) && <TextComponent variant="h5Medium">{title}</TextComponent>}
      {loading && (renderLoading?.() ?? <View style={{ marginTop: 16 }}>{spinner}</View>)}
      <FlatList
        ref={listRef}
        data={data}
        style={listStyle}
        initialNumToRender={10}
        keyExtractor={(item, index) => `list-${type}-${index}-${item.id ?? item._id ?? ''}`}
        renderItem={({ item, index }) => (renderItem ?? drawRow)(item, index)}
        ItemSeparatorComponent={
          showItemSeparator
            ? () => renderItemSeparator?.() ?? <View style={rest.horizontal ? { width: 8 } : { height: 8 }} />
            : undefined
        }
        refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        onEndReached={onLoadMore}
        onEndReachedThreshold={0.1}
        {...rest}
      />
      {loadingMore && spinner}
    </View>
  );
}

/** A list of rows of one kind. */
export const ListView = memo(ListViewBase) as typeof ListViewBase;
