import { useEffect, useEffectEvent } from 'react';
import { FlatList, Keyboard, View } from 'react-native';

import { imageRegistry } from '../../../baseComponents/images';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { EmptyScreen } from '../../../baseComponents/List/EmptyScreen';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { usePostsStore } from '../../../store/content/postsStore';
import { useModalStore } from '../../../store/modalStore';
import { AddContentItem, AddContentItemPlaceholder } from './AddContentItem';
import { useAddContentsInSeries } from './addContentsInSeriesStore';

const close = () => {
  Keyboard.dismiss();
  useModalStore.getState().actions.hideModal();
};

/** Looks for contents that are not in a series yet, and adds them one by one. */
export function AddContents({ seriesId }: { seriesId: string }) {
  const t = useT();
  const [text, searched, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const { list, items, added, actions } = useAddContentsInSeries();
  const { searchContentsInSeries, addContentInSeries } = actions;
  const held = usePostsStore((state) => state.posts[seriesId]?.items) ?? [];
  const inSeries = new Set(held.map(({ id }) => id));
  const ids = list.ids.filter((id) => !inSeries.has(id) && added[id] !== 'added');

  useEffect(
    () => void searchContentsInSeries(seriesId, { keywork: searched.trim() }),
    [seriesId, searched, searchContentsInSeries],
  );
  useEffect(() => useAddContentsInSeries.getState().reset, []);

  const loadMore = () => void searchContentsInSeries(seriesId, { isLoadMore: true });
  // Everything on the pages so far has been added.
  const isUsedUp = !ids.length && list.ids.length > 0 && list.hasNextPage && !list.loading && !list.hasFailed;
  const goOn = useEffectEvent(loadMore);
  useEffect(() => {
    if (isUsedUp) goOn();
  }, [isUsedUp]);

  const isLoading = list.refreshing || (!ids.length && list.hasNextPage && !list.hasFailed);
  return (
    <View testID="add_contents.sheet" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        headerTitle={{ title: { text: t('article:text_add_content') } }}
        leftAction={[{ type: 'back', onPress: close }]}
        searchBarShown
        searchBarProps={{ placeholder: t('common:text_search'), value: text, onChangeText: setText }}
      />
      <FlatList
        testID="add_contents"
        data={ids}
        keyExtractor={(id) => id}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={10}
        onEndReachedThreshold={0.2}
        onEndReached={() => {
          if (ids.length && !list.hasFailed) loadMore();
        }}
        ItemSeparatorComponent={DividerV45}
        renderItem={({ item: id }) => (
          <AddContentItem
            data={items[id]!}
            isAdding={added[id] === 'adding'}
            onPressAdd={() => {
              Keyboard.dismiss();
              void addContentInSeries(seriesId, id);
            }}
          />
        )}
        ListEmptyComponent={
          isLoading ? (
            <View aria-busy>
              {[0, 1, 2, 3, 4].map((place) => (
                <AddContentItemPlaceholder key={place} />
              ))}
            </View>
          ) : list.hasFailed ? (
            <LoadFailed onRetry={() => void searchContentsInSeries(seriesId, {})} />
          ) : (
            <EmptyScreen
              source={imageRegistry.graphic_empty}
              imgStyle={{ width: 60 }}
              description="common:no_results_found"
            />
          )
        }
        ListFooterComponent={
          ids.length > 0 && (list.hasNextPage || list.hasFailed) ? (
            <ListFooter
              hasNextPage={list.hasNextPage}
              hasFailed={list.hasFailed}
              onRetry={loadMore}
              style={[tw('justify-center'), { height: 85 }]}
            />
          ) : undefined
        }
      />
      <KeyboardSpacer />
    </View>
  );
}
