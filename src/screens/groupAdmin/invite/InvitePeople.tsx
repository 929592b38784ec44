import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import type { Place } from '../../../store/groups/reloadPlace';
import { PeoplePlaceholder } from '../members/PeoplePlaceholder';
import { useGroupJoinableUsers } from './groupJoinableUsersStore';
import { InvitePage } from './InvitePage';
import { JoinableUser } from './JoinableUser';
import { SelectedPeople } from './SelectedPeople';

const drawUser = (id: string) => <JoinableUser id={id} />;

function Results() {
  const { users, searchText, actions } = useGroupJoinableUsers();
  const { ids, refreshing, hasNextPage, hasFailed } = users;
  const loadMore = () => {
    if (ids.length > 0) void actions.search(searchText, true);
  };
  const isEmpty = !searchText.replaceAll('@', '').trim();
  return (
    <FeedList
      key={searchText}
      role="list"
      testID="joinable_users"
      data={ids}
      renderItem={drawUser}
      gap={0}
      rowHeight={64}
      onEndReached={() => {
        if (!hasFailed) loadMore();
      }}
      empty={
        isEmpty ? null : refreshing ? (
          <PeoplePlaceholder />
        ) : hasFailed ? (
          <LoadFailed onRetry={() => void actions.search(searchText)} />
        ) : (
          <EmptyState source="iconEmpty" size={60} description="common:text_search_no_results" />
        )
      }
      footer={
        ids.length > 0 ? (
          <ListFooter
            hasNextPage={hasNextPage}
            hasFailed={hasFailed}
            onRetry={loadMore}
            end="common:text_you_have_seen_it_all"
            style={tw('py-base')}
          />
        ) : null
      }
    />
  );
}

/** Finds members of the platform and invites those who are picked, all at once. */
export function InvitePeople({ place, reopen }: { place: Place; reopen: () => void }) {
  const t = useT();
  const { loading, selectedUsers, actions } = useGroupJoinableUsers();
  const kept = useGroupJoinableUsers((state) => (state.groupId === place.groupId ? state.searchText : ''));
  const [text, searched, setText] = useDebouncedState(kept, AppConfig.searchTriggerTime);
  const search = useEffectEvent((wanted: string) => {
    actions.begin(place.groupId);
    const { searchText, users } = useGroupJoinableUsers.getState();
    if (wanted !== searchText || !users.ids.length) void actions.search(wanted);
  });
  useEffect(() => search(searched), [searched]);
  return (
    <InvitePage
      place={place}
      testID="invite_people.send"
      loading={loading}
      disabled={!selectedUsers.length}
      onInvite={() => actions.inviteByUser(place)}
      isUnfinished={() => useGroupJoinableUsers.getState().selectedUsers.length > 0}
      clear={actions.clearInviteData}
      reopen={reopen}
    >
      <View style={tw('px-large pb-small')}>
        <SearchBar
          autoFocus
          value={text}
          editable={!loading}
          maxLength={64}
          placeholder={t('common:text_search_for_people')}
          onChangeText={setText}
        />
      </View>
      <SelectedPeople />
      <Results />
    </InvitePage>
  );
}
