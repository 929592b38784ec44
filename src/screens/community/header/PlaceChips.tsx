import { ScrollView } from 'react-native';

import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { type PlaceIds, useIsMember } from '../place';

export function openMembers({ type, communityId, groupId }: PlaceIds) {
  if (type === 'community') rootNavigation.navigate('community-members', { communityId });
  else rootNavigation.navigate('group-members', { groupId, communityId });
}

/** The ways to the place's other pages. */
export function PlaceChips({ place }: { place: PlaceIds }) {
  const { type, communityId, groupId } = place;
  const isMember = useIsMember(place);
  const isCommunity = type === 'community';

  const openYourGroups = () => {
    trackEvent({ event: TrackingEvent.YOUR_GROUPS_CLICKED, properties: { position: 'community profile' } });
    rootNavigation.navigate('your-groups', { communityId });
  };
  const openDiscover = () => {
    const properties = { join_com: isMember ? 'joined' : 'not joined' };
    trackEvent({ event: TrackingEvent.DISCOVER_GROUPS_CLICKED, properties });
    rootNavigation.navigate('discover-groups', { communityId });
  };
  const chips: [name: string, text: TextKey, isShown: boolean, onPress: () => void][] = [
    [
      'about',
      'groups:group_content:btn_about',
      true,
      () => rootNavigation.navigate('group-about', { groupId, communityId, type }),
    ],
    ['your_groups', 'groups:group_content:btn_your_groups', isMember, openYourGroups],
    ['discover_groups', 'groups:group_content:btn_discover_groups', isCommunity, openDiscover],
    ['members', 'groups:group_content:btn_members', true, () => openMembers(place)],
    [
      'tags',
      'groups:group_content:btn_tags',
      true,
      () => rootNavigation.navigate('tags', { type, groupId, ...(isCommunity && { id: communityId }) }),
    ],
  ];
  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={tw('px-large pt-base gap-small')}
    >
      {chips.map(
        ([name, text, isShown, onPress]) =>
          isShown && (
            <Chip
              key={name}
              size="medium"
              useI18n
              text={text}
              testID={`place_chips.${name}`}
              onPress={onPress}
            />
          ),
      )}
    </ScrollView>
  );
}
