import { View } from 'react-native';

import type { AudienceGroup } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { GroupName } from './GroupName';

export const audienceItemStyle = { FILLER: 'filler', STROKE: 'stroke' } as const;
export const audienceItemStatus = {
  DEFAULT: 'default',
  SELECTED: 'selected',
  ICON_RIGHT: 'iconRight',
} as const;

interface AudienceItemProps {
  group: AudienceGroup;
  style?: 'filler' | 'stroke';
  status?: 'default' | 'selected' | 'iconRight';
  iconRight?: string;
  isShowLabelCommunityOrGroup?: boolean;
  onPress?: () => void;
}

const isInnerGroup = ({ level, isCommunity }: AudienceGroup) => level !== 0 && !isCommunity;

export function AudienceItem({
  group,
  style = 'filler',
  status = 'default',
  iconRight = 'iconCloseV45',
  isShowLabelCommunityOrGroup = false,
  onPress,
}: AudienceItemProps) {
  const t = useT();
  const isInner = isInnerGroup(group);
  const kind = isShowLabelCommunityOrGroup
    ? t(isInner ? 'common:text_group' : 'common:text_community')
    : isInner
      ? group.community?.name
      : undefined;
  const isSelected = status === 'selected';
  return (
    <TouchableFade
      disabled={group.isHidden}
      onPress={() => onPress?.()}
      style={tw(
        'flex-row items-center gap-small rounded-base p-small',
        style === 'stroke' && !isSelected && 'border border-colorBorder',
        isSelected && 'bg-colorBackgroundStateActiveBlue',
      )}
    >
      <AvatarV45 source={group.icon} isCircle={false} privacy={group.privacy} />
      <View style={tw('flex-1')}>
        {Boolean(kind) && (
          <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextBodyPurple} numberOfLines={1}>
            {kind}
          </TextComponentV45>
        )}
        <GroupName group={group} variant={kind ? 'bodyMRegular' : 'bodyMSemiBold'} />
      </View>
      {isSelected && <Icon icon="iconCheckOutlined" size={24} tintColor={colorTokens.colorIconBlueShade} />}
      {status === 'iconRight' && <Icon icon={iconRight} size={16} tintColor={colorPalette.neutral[90]} />}
    </TouchableFade>
  );
}
