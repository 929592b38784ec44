import { useEffect, useLayoutEffect, useState } from 'react';

import type { GroupId } from '../../api/groupTypes';
import { useIsPainted } from '../../components/frame/AfterFirstFrame';
import { LoadFailed } from '../../components/List/LoadFailed';
import { goHome, rootNavigation, useBackPressListener } from '../../navigation/navigation';
import { usePinContent } from '../../store/content/pinContentStore';
import { useTimelineStore } from '../../store/content/timelineStore';
import { useCreateInnerGroup } from '../../store/groups/createInnerGroupStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { isRefusal } from '../../utils/isRefusal';
import { loadPlace } from './loadPlace';
import { PlaceSkeleton } from './parts/PlaceSkeleton';
import { PlainPage, PlaceUnavailable } from './parts/PlaceUnavailable';
import { type PlaceIds, useMayRead, usePlace } from './place';
import { PlacePage } from './PlacePage';
import { getFilterTimelineByQuery, type TimelineQuery } from './timelineFilters';

const goBack = () => {
  if (rootNavigation.canGoBack) rootNavigation.goBack();
  else goHome();
};

interface PlaceScreenProps {
  /** Of a community, the group's id is not known before it was loaded. */
  place: PlaceIds;
  /** Why the last load has failed. */
  failure: unknown;
  forget: () => void;
  queryTimeline?: TimelineQuery;
}

/** Narrows the timeline to what a link asks for. Tells when that is done: the page asks for its contents as it opens. */
function useNarrowedTimeline(groupId: GroupId, query: TimelineQuery = {}) {
  const isWanted = Object.keys(query).length > 0;
  const [isDone, setDone] = useState(false);
  useLayoutEffect(() => {
    if (!groupId || !isWanted) return;
    const { contentFilter, attributeFilter } = getFilterTimelineByQuery(query);
    const { setContentFilter, setAttributeFilter } = useTimelineStore.getState().actions;
    setContentFilter(groupId, contentFilter);
    setAttributeFilter(groupId, attributeFilter);
    queueMicrotask(() => setDone(true)); // nothing is painted before
  }, [groupId, isWanted, query]);
  return isDone || !isWanted;
}

/** A community or group: its page, its shape while it loads, or why there is none. */
export function PlaceScreen({ place, failure, forget, queryTimeline }: PlaceScreenProps) {
  const { type, communityId, groupId } = place;
  const isKnown = Boolean(usePlace(place)) && groupId !== '';
  const mayRead = useMayRead(place) && isKnown;
  const load = () => void loadPlace(place);
  useBackPressListener(goBack);

  const isPainted = useIsPainted();
  const [checked, setChecked] = useState('');
  const id = type === 'group' ? groupId : communityId;
  useEffect(() => {
    // Of a community only its own id decides what is loaded: its group's comes with the answer.
    void loadPlace({ type, communityId, groupId: type === 'group' ? groupId : '' }).then(() =>
      setChecked(id),
    );
  }, [id, type, communityId, type === 'group' && groupId]);
  useEffect(() => {
    if (!isKnown || !isPainted) return;
    void useMyPermissionsStore.getState().actions.getMyPermissions();
    if (communityId) void useCreateInnerGroup.getState().actions.getCommunityInfos(communityId);
  }, [isKnown, isPainted, groupId, communityId]);
  useEffect(() => {
    if (mayRead && isPainted) void usePinContent.getState().actions.getPinContentsGroup(groupId);
  }, [mayRead, isPainted, groupId]);
  const isNarrowed = useNarrowedTimeline(groupId, queryTimeline);

  if (isRefusal(failure)) {
    return <PlaceUnavailable type={type} failure={failure} onBack={goBack} forget={forget} />;
  }
  // What is known stays, whatever becomes of the network.
  if (isKnown && isNarrowed)
    return <PlacePage key={groupId} place={place} isChecked={checked === id} onBack={goBack} />;
  if (isKnown || !failure) return <PlaceSkeleton leftAction={[{ type: 'back', onPress: goBack }]} />;
  return (
    <PlainPage onBack={goBack}>
      <LoadFailed onRetry={load} />
    </PlainPage>
  );
}
