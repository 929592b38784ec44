import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { isAwaited } from '../../../store/groups/recordList';
import type { Place } from '../../../store/groups/reloadPlace';
import { useBlockingState } from '../../../store/profile/blockingState';
import { formatLargeNumber } from '../../../utils/formatLargeNumber';
import { own } from '../../../utils/own';
import { useIsAdmin } from '../../community/place';
import { emptyMembers, type MemberList as Members, useMemberListStore } from './memberListStore';
import { MemberRow } from './MemberRow';
import { PeoplePlaceholder } from './PeoplePlaceholder';

const rowHeight = 64;
/** Marks the rows that are titles of sections. */
const title = 'title ';

const useMembers = ({ groupId }: Place) =>
  useMemberListStore((state) => own(state.groups, groupId)) ?? emptyMembers;

function SectionTitle({ place, name }: { place: Place; name: string }) {
  const t = useT();
  const { userCount = 0 } = useMembers(place).sections.find((section) => section.name === name) ?? {};
  const titles: Record<string, string> = {
    'Group Admin': t('groups:text_admins'),
    Member: t('groups:text_members'),
  };
  return (
    <View style={tw('bg-colorBackgroundPrimary px-large pt-large pb-tiny')}>
      <TextComponentV45.H5SemiBold role="heading">
        {`${own(titles, name) ?? name} (${formatLargeNumber(userCount)})`}
      </TextComponentV45.H5SemiBold>
    </View>
  );
}

/** Whether those who see a place see its members too, as far as its privacy goes. */
function isOpenTo({ privacy, isCommunityMember, isGroupMember }: Members) {
  if (privacy === 'CLOSED') return isCommunityMember || isGroupMember;
  return privacy === 'OPEN' || isGroupMember;
}

const HiddenNotice = () => (
  <EmptyState
    source="iconEmpty"
    size={60}
    title="groups:text_hidden_list"
    description="groups:text_admin_has_hidden_the_member_list"
  />
);

function Found({ place, text }: { place: Place; text: string }) {
  const { search } = useMembers(place);
  const { searchMembers } = useMemberListStore((state) => state.actions);
  const { ids, hasNextPage, hasFailed } = search;
  const loadMore = () => {
    if (ids.length > 0) void searchMembers(place.groupId, text, true);
  };
  return (
    <FeedList
      role="list"
      testID="member_search"
      data={ids}
      renderItem={(id) => <MemberRow place={place} id={id} />}
      gap={0}
      rowHeight={rowHeight}
      onEndReached={() => {
        if (!hasFailed) loadMore();
      }}
      empty={
        isAwaited(search) ? (
          <PeoplePlaceholder />
        ) : hasFailed ? (
          <LoadFailed onRetry={() => void searchMembers(place.groupId, text)} />
        ) : (
          <EmptyState source="iconEmpty" size={60} description="common:text_search_no_results" />
        )
      }
      footer={
        ids.length > 0 ? (
          <ListFooter hasNextPage={hasNextPage} hasFailed={hasFailed} onRetry={loadMore} />
        ) : null
      }
    />
  );
}

function All({ place }: { place: Place }) {
  const { groupId, type } = place;
  const members = useMembers(place);
  const isAdmin = useIsAdmin(place);
  const { getMembers } = useMemberListStore((state) => state.actions);
  const { sections, ids, hasNextPage, hasFailed, refreshing, isHiddenMembers } = members;
  const rows = sections.flatMap((section) =>
    section.userCount > 0 ? [title + section.name, ...section.ids] : [],
  );
  const isHidden = !isAdmin && isHiddenMembers && isOpenTo(members);
  const loadMore = () => void getMembers(groupId);
  const texts =
    type === 'community'
      ? 'communities:private_community_welcome_message'
      : 'groups:private_group_welcome_message';
  const empty = isHidden ? null : (
    <EmptyState source="iconEmpty" size={60} title={`${texts}:title`} description={`${texts}:subtitle`} />
  );
  return (
    <FeedList
      role="list"
      testID="member_list"
      data={rows}
      renderItem={(row) =>
        row.startsWith(title) ? (
          <SectionTitle place={place} name={row.slice(title.length)} />
        ) : (
          <MemberRow place={place} id={row} />
        )
      }
      gap={0}
      rowHeight={rowHeight}
      onEndReached={() => {
        if (ids.length > 0 && !hasFailed) loadMore();
      }}
      refreshing={refreshing && rows.length > 0}
      onRefresh={() => {
        void getMembers(groupId, true);
        void useBlockingState.getState().actions.getListRelationship(true);
      }}
      empty={
        (isAwaited(members) && !members.privacy) || (refreshing && !rows.length) ? (
          <PeoplePlaceholder />
        ) : hasFailed ? (
          <LoadFailed onRetry={() => void getMembers(groupId, true)} />
        ) : (
          empty
        )
      }
      footer={
        <>
          {rows.length > 0 && (
            <ListFooter hasNextPage={hasNextPage} hasFailed={hasFailed} onRetry={loadMore} />
          )}
          {isHidden && <HiddenNotice />}
        </>
      }
    />
  );
}

/** A profile above the list may have changed it, and another list there has forgotten it when it closed. */
const loadRelationship = () => void useBlockingState.getState().actions.getListRelationship(true);

/** Who is in a community or group: the administrators first. */
export function MemberList({ place }: { place: Place }) {
  const t = useT();
  const { groupId } = place;
  const members = useMembers(place);
  const isAdmin = useIsAdmin(place);
  const [text, searched, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const { getMembers, searchMembers } = useMemberListStore((state) => state.actions);
  const search = useEffectEvent((key: string) => void searchMembers(groupId, key));
  useEffect(() => search(searched), [searched]);
  useEffect(() => {
    void getMembers(groupId, true);
    return useBlockingState.getState().actions.resetRelationship;
  }, [groupId]);
  useFocusEffect(loadRelationship);

  const maySearch = isAdmin || (!members.isHiddenMembers && isOpenTo(members));
  const isSearching = text.trim() !== '' && members.search.key.trim() !== '';
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      {maySearch && (
        <View style={tw('px-large py-small')}>
          <SearchBar value={text} onChangeText={setText} placeholder={t('common:text_search')} />
        </View>
      )}
      {isSearching ? <Found place={place} text={searched} /> : <All place={place} />}
    </View>
  );
}
