import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type SharePlatform, shareUrl } from '../../../components/browser/shareUrl';
import type { Place } from '../../../store/groups/reloadPlace';
import { generateLink, getGroupLink, LinkGeneratorTypes } from '../../../utils/shareLinks';

const networks: [platform: SharePlatform, icon: string, size: number, name: string][] = [
  ['facebook', 'iconSocialFacebook', 20, 'Facebook'],
  ['telegram', 'iconSocialTelegram', 24, 'Telegram'],
  ['twitter', 'iconSocialX', 20, 'X'],
  ['linkedin', 'iconSocialLinkedIn', 20, 'LinkedIn'],
];

/** Tells others on a network about a community or group. */
export function ShareSocial({ place }: { place: Place }) {
  const { type, communityId } = place;
  const page =
    type === 'community' ? generateLink(LinkGeneratorTypes.COMMUNITY, communityId) : getGroupLink(place);
  return (
    <View style={tw('gap-small')}>
      <TextComponentV45.BodyMRegular useI18n>common:text_share_invite_link_via</TextComponentV45.BodyMRegular>
      <View style={tw('flex-row gap-base')}>
        {networks.map(([platform, icon, iconSize, name]) => (
          <IconButtonComponent.Tertiary
            key={platform}
            size="large"
            icon={icon}
            iconSize={iconSize}
            aria-label={name}
            onPress={() => void shareUrl(platform, page)}
          />
        ))}
      </View>
    </View>
  );
}
