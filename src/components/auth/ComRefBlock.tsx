import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { ITypeGroup } from '../../navigation/routeNames';
import type { ReferralInfoRecord } from '../../store/session/authenWithReferralStore';
import { GroupName } from './GroupName';

const manyMembers = 500;

interface ComRefBlockProps {
  comInfo?: ReferralInfoRecord;
  /** All the room there is, where nothing is said. */
  widthCover?: number;
}

/** The community or group to which a link invites. */
export function ComRefBlock({ comInfo, widthCover }: ComRefBlockProps) {
  const t = useT();
  const { group, community } = comInfo ?? {};
  const isCommunity = Boolean(group?.isCommunity);
  const place = isCommunity ? community : group;
  return (
    <View
      style={[
        tw('self-center rounded-lg bg-colorBackgroundPrimary border border-colorBorderDivider'),
        { width: widthCover ?? '100%' },
      ]}
    >
      <Image
        source={place?.backgroundImgUrl}
        placeholder={imageRegistry.img_cover_default}
        placeholderSource={imageRegistry.img_cover_default}
        className="rounded-t-lg"
        style={{ width: '100%', aspectRatio: 2.5 }}
      />
      <View style={tw('flex-row p-base gap-base')}>
        <AvatarV45.XLarge
          isCircle={false}
          showBorder
          source={place?.icon}
          imageProps={{ placeholderSource: imageRegistry.img_group_avatar_default }}
        />
        <View style={tw('flex-1 justify-center gap-xTiny')}>
          {!isCommunity && (
            <GroupName name={community?.name} isLinkedNft={community?.isLinkedNft} type={ITypeGroup.GROUP} />
          )}
          <GroupName name={place?.name} isLinkedNft={isCommunity && community?.isLinkedNft} />
          {(place?.userCount ?? 0) > manyMembers && (
            <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
              {`${place?.userCount} ${t('common:members')}`}
            </TextComponentV45.BodySRegular>
          )}
        </View>
      </View>
    </View>
  );
}
