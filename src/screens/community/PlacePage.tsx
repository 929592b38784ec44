import { useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { maxColumnWidth } from '../../baseComponents/dimension';
import { tw } from '../../baseComponents/v4.5/tw';
import { SHOULD_PAUSE_VIDEO } from '../../components/Video/feedVideos';
import { deviceEvents } from '../../platform/deviceEvents';
import { FloatingCreateContent } from '../compose/create/createContent';
import { PlaceBar, type PlaceBarHandle } from './header/PlaceBar';
import { type PlaceIds, useIsMember } from './place';
import { PlaceContent } from './PlaceContent';

/** From the cover's upper edge to the end of the avatar, with the space below it. */
const coverEnd = (width: number) => (Math.min(width, maxColumnWidth) + 80) / 2 + 12;

interface PlacePageProps {
  place: PlaceIds;
  /** The service has been asked since the page was opened: until then the member may have been removed. */
  isChecked: boolean;
  onBack: () => void;
}

/** The page of a community or group that is known. */
export function PlacePage({ place, isChecked, onBack }: PlacePageProps) {
  const bar = useRef<PlaceBarHandle>(null);
  const isPastCover = useRef(false);
  const { width } = useWindowDimensions();
  const isMember = useIsMember(place);
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <PlaceBar ref={bar} place={place} onBack={onBack} />
      <PlaceContent
        place={place}
        isChecked={isChecked}
        onScrollY={(y) => {
          const isPast = y > coverEnd(width);
          if (isPast !== isPastCover.current) bar.current?.showName(isPast);
          isPastCover.current = isPast;
          deviceEvents.emit(SHOULD_PAUSE_VIDEO, 'timeline');
        }}
      />
      {isMember && (
        <FloatingCreateContent communityId={place.communityId} createFromGroupId={place.groupId} />
      )}
    </View>
  );
}
