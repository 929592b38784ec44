/*
 * Works out which community the route means, fetches what the stores lack, and then lists its
 * tags. The outer component settles the community and shows waiting or failure until it is known.
 * The inner one is mounted only after that, because the tags store asks the service by the root
 * group it reads from the communities store. It then asks for the right to change tags and for the
 * first page, and loads further pages as the list is scrolled.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { ITypeGroup } from '../../../navigation/routeNames';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useGroupDetailStore } from '../../../store/groups/groupDetailStore';
import { useGroupsStore } from '../../../store/groups/groupsStore';
import { CreateTag } from './CreateTag';
import { TagItem } from './TagItem';
import { tagsOf, useTagsStore } from './tagsStore';

/** The tags of a community, opened from its page or from that of a group inside it. */
export function TagsScreen({ route }: ScreenProps<'tags'>) {
  // A group's route is read by groupId, any other by id. The empty defaults keep the look-ups
  // below simple when one of them is absent.
  const { type, id = '', groupId = '' } = route.params;
  const isGroup = type === ITypeGroup.GROUP;
  const group = useGroupsStore((state) => state.groups[groupId]?.group);
  // Empty until the group is loaded, as only the group tells which community it belongs to.
  const communityId = isGroup ? (group?.communityId ?? '') : id;
  const community = useCommunitiesStore((state) => state.data[communityId]);
  const hasNoGroup = useGroupDetailStore((state) => isGroup && Boolean(state.errors[groupId]));
  const hasNoCommunity = useCommunitiesStore((state) => Boolean(state.errors[communityId]));
  const isGroupKnown = !isGroup || group !== undefined;
  const isKnown = community !== undefined;
  // Fetches one thing at a time: first the group, because the community's id comes from it, then
  // the community. Used as the retry, it repeats whichever step is still lacking.
  const find = () => {
    // Opened by its address.
    if (!isGroupKnown) void useGroupDetailStore.getState().actions.getGroupDetail({ groupId });
    else if (!isKnown && communityId) void useCommunitiesStore.getState().actions.getCommunity(communityId);
  };
  // Runs again when the group becomes known, which starts the second step. The dependencies are
  // flags and ids, not records, so a later update of a loaded group or community doesn't fetch
  // anything.
  useEffect(find, [isGroupKnown, isKnown, groupId, communityId]);
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: (isGroup ? group?.name : community?.name) ?? '' } }}
      />
      {isKnown ? (
        <CommunityTags key={communityId} communityId={communityId} />
      ) : hasNoGroup || hasNoCommunity ? (
        <LoadFailed onRetry={find} />
      ) : (
        <LoadingIndicator size="large" style={tw('p-large')} />
      )}
      <KeyboardSpacer />
    </View>
  );
}

function CommunityTags({ communityId }: { communityId: string }) {
  const { ids, hasNextPage, hasFailed } = useTagsStore((state) => tagsOf(state, communityId));
  const canChange = useTagsStore((state) => state.communityCUDTagPermissions[communityId] ?? false);
  const { getCommunityTags, getCommunityCUDTagPermission } = useTagsStore((state) => state.actions);
  // Created once, so the list keeps the same function. It may hold on to communityId because the
  // parent keys this component by it.
  const [renderItem] = useState(() => (id: string) => <TagItem id={id} communityId={communityId} />);
  const [isPulled, setPulled] = useState(false);
  // The right is asked for on every mount, the tags only when none are loaded, so a list from an
  // earlier visit is shown as it was until it is pulled. The ids are read from the store at that
  // moment; as a dependency they would run the effect again with each page.
  useEffect(() => {
    void getCommunityCUDTagPermission(communityId);
    if (!tagsOf(useTagsStore.getState(), communityId).ids.length) void getCommunityTags(communityId, true);
  }, [communityId, getCommunityTags, getCommunityCUDTagPermission]);
  // Without any ids this starts over from the first page, so the same function serves as the retry
  // of a failed first load.
  const loadMore = () => void getCommunityTags(communityId, !ids.length);
  // The order of the empty states matters: a failure comes first, then hasNextPage means that tags
  // may still arrive, and only without both is the community said to have no tags. The footer
  // needs at least one id, so waiting or a retry isn't shown twice.
  return (
    <FeedList
      testID="tags"
      role="list"
      data={ids}
      renderItem={renderItem}
      gap={8}
      rowHeight={52}
      refreshing={isPulled}
      onRefresh={() => {
        // A flag of its own, so the pull indicator doesn't appear for the first load or for
        // further pages.
        setPulled(true);
        void getCommunityTags(communityId, true).finally(() => setPulled(false));
      }}
      onEndReached={() => {
        // An empty list is left to the effect, and a failed one to its retry button.
        if (ids.length && !hasFailed) loadMore();
      }}
      header={
        <View>
          {canChange && <CreateTag communityId={communityId} />}
          <TextComponentV45
            role="heading"
            variant="h5SemiBold"
            useI18n
            className="px-large pt-large pb-small"
          >
            tags:title_header_list_tags
          </TextComponentV45>
        </View>
      }
      empty={
        hasFailed ? (
          <LoadFailed onRetry={loadMore} />
        ) : hasNextPage ? (
          <LoadingIndicator style={tw('p-large')} />
        ) : (
          <TextComponentV45
            variant="bodyMRegular"
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="p-large text-center"
          >
            tags:empty_list_tags
          </TextComponentV45>
        )
      }
      footer={
        ids.length > 0 && (hasNextPage || hasFailed) ? (
          <ListFooter
            hasNextPage={hasNextPage}
            hasFailed={hasFailed}
            onRetry={loadMore}
            style={tw('p-large')}
          />
        ) : (
          <View style={tw('h-large')} />
        )
      }
    />
  );
}
