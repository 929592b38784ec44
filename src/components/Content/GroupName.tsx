import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';

import type { AudienceGroup } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import type { TextVariant } from '../../baseComponents/typography';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, mix, tw } from '../../baseComponents/v4.5/tw';
import { TextName } from '../User/TextName';

interface GroupNameProps {
  group?: AudienceGroup;
  variant?: TextVariant;
  color?: string;
  numberOfLines?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
}

export function GroupName({
  group,
  variant = 'bodyMSemiBold',
  color = colorTokens.colorTextTitle,
  numberOfLines = 1,
  onPress,
  style,
  className,
}: GroupNameProps) {
  const isHidden = Boolean(group?.isHidden);
  const row = (
    <View style={[tw('flex-row items-center gap-tiny'), mix(className, style)] as StyleProp<ViewStyle>}>
      {group?.isLinkedNft && <Icon icon="iconNFTCommunityBadge" size={16} />}
      <TextName
        label={group?.name}
        variant={variant}
        numberOfLines={numberOfLines}
        isNFT={group?.isLinkedNft && !isHidden}
        color={isHidden ? colorTokens.colorTextDisable : color}
      />
      {isHidden && <Icon icon="iconHideV45" size={16} tintColor={colorTokens.colorIconDisable} />}
    </View>
  );
  return onPress ? (
    <ButtonV45 onPress={() => onPress()} className="shrink self-start max-w-full">
      {row}
    </ButtonV45>
  ) : (
    row
  );
}
