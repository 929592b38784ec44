import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { AudiencePermit } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextBadge } from '../../baseComponents/v4.5/Badge/TextBadge/TextBadge';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { TextName } from '../User/TextName';

export interface AudienceContentProps {
  item: AudiencePermit;
  nameLines?: number;
  showPrivacy?: boolean;
  /** Stands in place of the community's name. */
  error?: string;
  /** The content is hidden there. */
  isHidden?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A community or group: its picture, and what it is called. */
export function AudienceContent({
  item: { icon, privacy, parentId, community, isLinkedNft, name },
  nameLines = 1,
  showPrivacy = true,
  error,
  isHidden = false,
  style,
}: AudienceContentProps) {
  return (
    <View testID="group_item.container" style={[tw('flex-row items-center gap-small'), style]}>
      <AvatarV45 source={icon} isCircle={false} privacy={showPrivacy ? privacy : undefined} />
      <View style={tw('flex-1')}>
        {error ? (
          <View
            role="alert"
            style={tw('self-start rounded-base px-small py-tiny bg-colorNotificationDestructiveShade')}
          >
            <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextBodyDestructive}>
              {error}
            </TextComponentV45>
          </View>
        ) : (
          parentId &&
          community?.name && (
            <TextComponentV45
              variant="bodySRegular"
              numberOfLines={1}
              color={isHidden ? colorTokens.colorTextDisable : colorTokens.colorTextSubtitle}
            >
              {community.name}
            </TextComponentV45>
          )
        )}
        <View style={tw('flex-row items-center gap-tiny')}>
          {isLinkedNft && <Icon icon="iconNFTCommunityBadge" size={16} />}
          <TextName
            label={name}
            variant="bodyMMedium"
            numberOfLines={nameLines}
            isNFT={isLinkedNft && !isHidden}
            color={isHidden ? colorTokens.colorTextDisable : undefined}
          />
        </View>
      </View>
      {isHidden && <TextBadge type="neutral" icon="iconEyeOffV45" text="common:hidden" useI18n />}
    </View>
  );
}
