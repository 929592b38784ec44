import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Name } from '../../../components/group/PlaceName';
import { GroupPrivacyDetail } from '../../../config/groupPrivacy';
import { useT } from '../../../locales/i18n';
import { formatLargeNumber } from '../../../utils/formatLargeNumber';
import { own } from '../../../utils/own';
import { InviteButton } from '../../groupAdmin/invite/InviteButton';
import { type PlaceIds, usePlace } from '../place';
import { CreateInnerGroupButton } from './CreateInnerGroupButton';
import { PlaceJoinButton } from './JoinCancelButton';
import { PlacePictures } from './PlacePictures';

function Fact({ icon, children }: { icon?: string; children: string }) {
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <Icon icon={icon} size={16} tintColor={colorTokens.colorIconSecondary} />
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
        {children}
      </TextComponentV45.BodyMRegular>
    </View>
  );
}

/** What a community or group looks like, what it is called, who may see it, and the way in. */
export function InfoHeader({ place }: { place: PlaceIds }) {
  const t = useT();
  const record = usePlace(place);
  if (!record) return null;
  const { name, privacy = 'OPEN', userCount = 0, isLinkedNft, community } = record;
  const isCommunity = place.type === 'community';
  const look = own(GroupPrivacyDetail, privacy);
  return (
    <View testID="place_header" style={tw('bg-colorBackgroundPrimary')}>
      <PlacePictures place={place} record={record}>
        <InviteButton place={place} />
        <CreateInnerGroupButton place={place} />
        <PlaceJoinButton {...place} />
      </PlacePictures>
      <View style={tw('px-large pt-base gap-small')}>
        <View style={tw('gap-tiny')}>
          {!isCommunity && community && (
            <Name type="pageCommunity" name={community.name} isLinkedNft={community.isLinkedNft} />
          )}
          <Name type="page" name={name} isLinkedNft={isCommunity && isLinkedNft} />
        </View>
        <View style={tw('flex-row gap-large')}>
          {look && <Fact icon={look.icon}>{t(look.title)}</Fact>}
          <Fact icon="iconMultipleUsersOutlined">
            {`${formatLargeNumber(userCount)} ${t('groups:title_members', { count: userCount })}`}
          </Fact>
        </View>
      </View>
    </View>
  );
}
