import { memo } from 'react';
import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextNameNFT } from '../../baseComponents/v4.5/GradientText/TextNameNFT';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { ITypeGroup } from '../../navigation/routeNames';

interface GroupNameProps {
  name?: string;
  isLinkedNft?: boolean;
  /** A group's community stands small above the group's own name. */
  type?: ITypeGroup;
}

const looks = {
  [ITypeGroup.GROUP]: { variant: 'bodySMedium', lines: 1, badge: { size: 13, top: 2 } },
  [ITypeGroup.COMMUNITY]: { variant: 'h5SemiBold', lines: 2, badge: { size: 16, top: 4 } },
} as const;

/** The blanks at the start leave room for the badge. */
const room = '\u00a0'.repeat(5);

export const GroupName = memo(function GroupName({
  name = '',
  isLinkedNft = false,
  type = ITypeGroup.COMMUNITY,
}: GroupNameProps) {
  const { variant, lines, badge } = looks[type];
  if (!isLinkedNft) {
    const color = type === ITypeGroup.GROUP ? colorTokens.colorTextSubtitle : colorTokens.colorTextTitle;
    return (
      <TextComponentV45 variant={variant} color={color} numberOfLines={lines}>
        {name}
      </TextComponentV45>
    );
  }
  return (
    <View>
      <TextNameNFT variant={variant} numberOfLines={lines} label={room + name} />
      <View style={[tw('absolute left-0'), { top: badge.top }]}>
        <Icon icon="iconNFTCommunityBadge" size={badge.size} />
      </View>
    </View>
  );
});
