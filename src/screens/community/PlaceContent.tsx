import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { Chip } from '../../baseComponents/v4.5/Chip/Chip';
import { tw } from '../../baseComponents/v4.5/tw';
import { ContentItem } from '../../components/Content/ContentItem';
import { FeedList } from '../../components/FeedList/FeedList';
import { useIsPainted } from '../../components/frame/AfterFirstFrame';
import { LoadFailed } from '../../components/List/LoadFailed';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { useReactionBarStateChange } from '../../components/Reaction/useReactionBarStateChange';
import { activeSlot, timelineOf, useTimelineStore } from '../../store/content/timelineStore';
import { isAwaited } from '../../store/groups/recordList';
import { AboutContent } from './about/AboutContent';
import { BoxListPinContent } from './BoxListPinContent';
import { CommunityCreationChecklist } from './checklist/CommunityCreationChecklist';
import { InfoHeader } from './header/InfoHeader';
import { openMembers, PlaceChips } from './header/PlaceChips';
import { refreshPlace } from './loadPlace';
import { FilterFeedButtonGroup } from './parts/FilterFeedButtonGroup';
import { InvitationView } from './parts/InvitationView';
import { type PlaceIds, useIsMember, useMayRead, usePlace } from './place';

const draw = (hasReactPermission: boolean) => (id: string) => (
  <ContentItem key={id} id={id} hasReactPermission={hasReactPermission} testID="page_content.post.item" />
);
const drawForMember = draw(true);
const drawForGuest = draw(false);
const nothing: string[] = [];

/** Points: what stands last can be scrolled clear of the pen, which lies over the list. */
const penRoom = 80;

const Band = () => <View style={tw('h-large')} />;

/** What outsiders see of a place whose contents are for its members. */
const PrivateWelcome = ({ place }: { place: PlaceIds }) => (
  <View testID="private_welcome">
    <InfoHeader place={place} />
    <View style={tw('p-large pt-base bg-colorBackgroundPrimary')}>
      <Chip
        size="medium"
        useI18n
        text="groups:group_content:btn_members"
        onPress={() => openMembers(place)}
      />
    </View>
    <InvitationView place={place} />
    <View style={tw('p-large')}>
      <AboutContent place={place} />
    </View>
  </View>
);

function TimelineHeader({ place, hasPins }: { place: PlaceIds; hasPins: boolean }) {
  const { groupId } = place;
  const { contentFilter, attributeFilter } = useTimelineStore((state) => timelineOf(state, groupId));
  const { setContentFilter, setAttributeFilter } = useTimelineStore((state) => state.actions);
  return (
    <View style={tw('mb-large')}>
      <InfoHeader place={place} />
      <View style={tw('pb-large bg-colorBackgroundPrimary')}>
        <PlaceChips place={place} />
        <InvitationView place={place} />
      </View>
      <Band />
      {place.type === 'community' && <CommunityCreationChecklist place={place} />}
      {hasPins && <BoxListPinContent id={place.groupId} />}
      <FilterFeedButtonGroup
        contentFilter={contentFilter}
        attributeFilter={attributeFilter}
        onPressContentFilterTab={({ id }) => setContentFilter(groupId, id)}
        onPressAttributeFilterTab={({ id }) => setAttributeFilter(groupId, id)}
      />
    </View>
  );
}

interface PlaceContentProps {
  place: PlaceIds;
  isChecked: boolean;
  onScrollY: (y: number) => void;
}

/** All below the header of a community or group: what is written there, or what it says of itself to outsiders. */
export function PlaceContent({ place, isChecked, onScrollY }: PlaceContentProps) {
  const { groupId } = place;
  const mayRead = useMayRead(place);
  const isMember = useIsMember(place);
  const isReacting = useReactionBarStateChange();
  const { bottom } = useSafeAreaInsets();
  const [isPulled, setPulled] = useState(false);
  const slot = useTimelineStore((state) => activeSlot(state, groupId));
  const { contentFilter, attributeFilter } = useTimelineStore((state) => timelineOf(state, groupId));
  const { loading, hasNextPage, hasFailed } = slot;
  // The name and the cover come first, and the contents right after them.
  const isPainted = useIsPainted();
  // What is not for everybody is not shown from memory to who may have been removed.
  const isOpen = usePlace(place)?.privacy === 'OPEN' || isChecked;
  const ids = isPainted && isOpen ? slot.ids : nothing;
  const getPosts = (refresh?: boolean) => void useTimelineStore.getState().actions.getPosts(groupId, refresh);

  // What is known shows at once, and what is new comes on top. New members may see more than before.
  useEffect(() => {
    if (mayRead) void useTimelineStore.getState().actions.getPosts(groupId, true);
  }, [groupId, mayRead, isMember, contentFilter, attributeFilter]);
  const refresh = () => {
    setPulled(true);
    void refreshPlace(place, mayRead).then(() => setPulled(false));
  };

  const waiting = isAwaited(slot) || !isOpen ? <PostViewPlaceholder /> : null;
  const failed = <LoadFailed isFooter={ids.length > 0} onRetry={() => getPosts(ids.length === 0)} />;
  const shared = { onScrollY, refreshing: isPulled, onRefresh: refresh, scrollEnabled: !isReacting };
  if (!mayRead) {
    return (
      <FeedList
        {...shared}
        data={nothing}
        renderItem={drawForGuest}
        header={<PrivateWelcome place={place} />}
      />
    );
  }
  return (
    <FeedList
      {...shared}
      testID="page_content"
      data={ids}
      listName={`${contentFilter} ${attributeFilter}`}
      renderItem={isMember ? drawForMember : drawForGuest}
      onEndReached={() => {
        if (ids.length > 0 && hasNextPage && !hasFailed) getPosts();
      }}
      header={<TimelineHeader place={place} hasPins={isOpen} />}
      empty={isPainted ? (hasFailed ? failed : waiting) : null}
      footer={
        <View style={[tw('items-center'), { paddingBottom: isMember ? bottom + penRoom : 24 }]}>
          {ids.length > 0 && (loading ? <LoadingIndicator size="small" /> : hasFailed && failed)}
        </View>
      }
    />
  );
}
