import { useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import type { AvatarVariant } from '../../baseComponents/v4.5/Avatar/avatarLooks';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, mix, tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { Popover } from './Popover';

export interface ShownBadge {
  id?: string;
  name?: string;
  iconUrl?: string;
  community?: { name?: string } | null;
}

type Placement = 'top' | 'bottom';

interface BadgeLook {
  customSizeBadgeItem?: number;
  showBorderBadgeItem?: boolean;
  customStyleBadgeItem?: StyleProp<ViewStyle>;
}

export function UserBadgeItem({
  data,
  placement = 'top',
  variant = 'small',
  customSizeBadgeItem,
  showBorderBadgeItem,
  customStyleBadgeItem,
}: BadgeLook & { data?: ShownBadge; placement?: Placement; variant?: AvatarVariant }) {
  const [isOpen, setOpen] = useState(false);
  if (!data?.id) return null;
  const line = { color: colorTokens.colorTextBodyReversed };
  return (
    <Popover
      isVisible={isOpen}
      onClose={() => setOpen(false)}
      placement={placement}
      contentStyle={{ backgroundColor: colorTokens.colorNotificationReverse }}
      content={
        <>
          <TextComponentV45.BodyMMedium {...line}>{data.name ?? ''}</TextComponentV45.BodyMMedium>
          <TextComponentV45.BodyMRegular {...line}>
            {data.community?.name ?? ''}
          </TextComponentV45.BodyMRegular>
        </>
      }
    >
      <Pressable
        role="button"
        testID="user_badge_item"
        aria-label={data.name}
        hitSlop={10}
        onPress={() => setOpen(true)}
      >
        <AvatarV45
          variant={variant}
          source={data.iconUrl}
          className="bg-transparent"
          customSize={customSizeBadgeItem}
          showBorder={showBorderBadgeItem}
          style={customStyleBadgeItem}
        />
      </Pressable>
    </Popover>
  );
}

/** A place for one more badge. */
export function UserBadgePlaceHolderItem({
  placement = 'top',
  onPress,
}: {
  placement?: Placement;
  onPress?: () => void;
}) {
  const [isOpen, setOpen] = useState(false);
  const t = useT();
  return (
    <Popover
      isVisible={isOpen}
      onClose={() => setOpen(false)}
      placement={placement}
      content={
        <TextComponent.BodyMMedium useI18n color="white" style={{ marginHorizontal: 8 }}>
          user:badge_tooltip_placeholder
        </TextComponent.BodyMMedium>
      }
    >
      <Pressable
        role="button"
        testID="user_badge_item.empty"
        aria-label={t('user:badge_tooltip_placeholder')}
        hitSlop={10}
        onPress={() => onPress?.()}
        onLongPress={() => setOpen(true)}
        style={tw('size-extraLarge items-center justify-center rounded-pill bg-colorButtonBrandTertiary')}
      >
        <Icon icon="iconAdd" size={16} tintColor={colorTokens.colorIconDefault} />
      </Pressable>
    </Popover>
  );
}

interface UserBadgeProps extends BadgeLook {
  /** Empty places follow the filled ones. */
  showingBadges?: readonly (ShownBadge | null | undefined)[];
  isInMenuTab?: boolean;
  onPress?: () => void;
  itemSeparator?: number;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
}

/** The badges that a member has chosen to show. */
export function UserBadge({
  showingBadges = [],
  isInMenuTab = false,
  onPress,
  itemSeparator,
  style,
  className,
  ...look
}: UserBadgeProps) {
  if (!showingBadges[0]?.id) return null;
  const placement = isInMenuTab ? 'bottom' : 'top';
  return (
    <View
      style={
        [
          { flexDirection: 'row', columnGap: itemSeparator || 8 },
          mix(className, style),
        ] as StyleProp<ViewStyle>
      }
    >
      {showingBadges.map((badge, place) =>
        badge?.id ? (
          <UserBadgeItem key={place} data={badge} placement={placement} {...look} />
        ) : (
          <UserBadgePlaceHolderItem key={place} placement={placement} onPress={onPress} />
        ),
      )}
    </View>
  );
}
