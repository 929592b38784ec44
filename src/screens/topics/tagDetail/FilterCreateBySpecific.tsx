import { FlatList, useWindowDimensions } from 'react-native';

import type { ContentActor } from '../../../api/contentTypes';
import { groupsApi } from '../../../api/groupsApi';
import { NoSearchResultsFound } from '../../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { usePages } from '../../../components/User/usePages';
import { VerifiedView } from '../../../components/User/VerifiedView';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { useCommonController } from '../../../store/session/commonController';
import { getTextNameUserDisplay } from '../../../store/session/profileHelpers';
import { closeSheet, FilterRow, FilterSheet } from './FilterSheet';

type Creator = ContentActor & { id: string };

interface FilterCreateBySpecificProps {
  selected?: ContentActor;
  /** The group whose members are searched; without one, everybody. */
  groupId?: string;
  onSelect: (creator: Creator) => void;
}

/** Chooses whose contents are shown. The member's own profile stands first. */
export function FilterCreateBySpecific({ selected, groupId, onSelect }: FilterCreateBySpecificProps) {
  const t = useT();
  const { height } = useWindowDimensions();
  const me = useCommonController((state) => state.myProfile);
  const [text, paused, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const key = paused.trim();
  const load = async (offset = 0) => {
    const { data, meta } = await groupsApi.getUsers({
      key,
      limit: AppConfig.recordsPerPage,
      offset,
      groupId: groupId || undefined,
    });
    const list = (data ?? []) as Creator[];
    const { hasNextPage } = (meta ?? {}) as { hasNextPage?: boolean };
    return { list, next: hasNextPage && list.length ? offset + list.length : undefined };
  };
  const pages = usePages<Creator, number>(key, load);
  const others = pages.list.filter(({ id }) => id !== me.id);
  const isLoading = pages.isLoading && pages.list.length === 0;
  return (
    <FilterSheet title="home:newsfeed_search.filter_post_by">
      <SearchBar value={text} onChangeText={setText} placeholder={t('home:newsfeed_search.search_people')} />
      <FlatList
        data={key || !me.id ? pages.list : [me as Creator, ...others]}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        onEndReached={pages.loadMore}
        style={{ height: height * 0.55 }}
        contentContainerStyle={tw('gap-tiny')}
        renderItem={({ item }) => (
          <FilterRow
            label={getTextNameUserDisplay(item)}
            isChosen={item.id === selected?.id}
            picture={<AvatarV45 source={item.avatar} variant="medium" />}
            mark={<VerifiedView isVerified={item.isVerified} size={12} leftSpacing={4} />}
            onPress={() => {
              closeSheet();
              onSelect(item);
            }}
          />
        )}
        ListEmptyComponent={isLoading || pages.hasFailed ? undefined : <NoSearchResultsFound />}
        ListFooterComponent={
          pages.hasFailed ? (
            <LoadFailed isFooter onRetry={pages.reload} />
          ) : pages.isLoading ? (
            <LoadingIndicator style={tw('p-large')} />
          ) : undefined
        }
      />
    </FilterSheet>
  );
}
