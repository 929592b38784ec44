import { ScrollView, useWindowDimensions, View } from 'react-native';

import type { AudienceGroup } from '../../api/contentTypes';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { PermissionKey } from '../../config/permissionKeys';
import { useModalStore } from '../../store/modalStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { AudienceItem } from './AudienceItem';
import { openAudience } from './openAudience';

interface PostAudiencesModalProps {
  data?: AudienceGroup[];
  onPressItemAudience?: (group: AudienceGroup) => void;
}

/** The groups and communities in which a content stands. */
export function PostAudiencesModal({ data = [], onPressItemAudience }: PostAudiencesModalProps) {
  const { height } = useWindowDimensions();
  const open = (group: AudienceGroup) => {
    const owners = [PermissionKey.ROLE_COMMUNITY_OWNER, PermissionKey.ROLE_COMMUNITY_ADMIN];
    const isOwner = useMyPermissionsStore.getState().actions.shouldHavePermission(group.id, owners);
    trackEvent({
      event: TrackingEvent.PROFILE_CLICKED,
      properties: { position: TrackingEventLocation.NEWFEEDS, order: null, is_owner: isOwner },
    });
    if (onPressItemAudience) onPressItemAudience(group);
    else openAudience(group);
    useModalStore.getState().actions.hideModal();
  };
  return (
    <View style={[{ maxHeight: 0.8 * height }, tw('bg-colorBackgroundPrimary')]}>
      <TextComponentV45 variant="bodyMRegular" useI18n className="px-large py-base">
        post:title_published_to
      </TextComponentV45>
      <DividerV45 />
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        contentContainerStyle={tw('p-large gap-small')}
      >
        {data.map((group) => (
          <AudienceItem
            key={group.id}
            group={group}
            style="stroke"
            isShowLabelCommunityOrGroup
            onPress={() => open(group)}
          />
        ))}
      </ScrollView>
    </View>
  );
}
