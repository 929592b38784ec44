import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Popover } from '../../../components/User/Popover';
import { deviceEvents } from '../../../platform/deviceEvents';
import { type OwnedBadge, useUserBadge } from '../../../store/session/userBadge';
import { own } from '../../../utils/own';
import { BadgeNew } from './BadgeNew';
import { checkIsSelected } from './badgeSlots';

/** The list scrolls: what floats above it would stay behind. */
export const OFF_TOOLTIP = 'off-tooltip';

interface GridItemProps {
  id: string;
  /** No further badge can be chosen. */
  disabled?: boolean;
  shouldHideBadgeNew?: boolean;
  onPress: (badge: OwnedBadge, isSelected: boolean) => void;
}

export function GridItem({ id, disabled = false, shouldHideBadgeNew, onPress }: GridItemProps) {
  const badge = useUserBadge((state) => own(state.badges, id));
  const isSelected = useUserBadge((state) => checkIsSelected(state.choosingBadges, { id }));
  const { markNewBadge } = useUserBadge((state) => state.actions);
  const [isNamed, setNamed] = useState(false);
  useEffect(() => deviceEvents.on(OFF_TOOLTIP, () => setNamed(false)), []);
  if (!badge) return null;
  const isShut = disabled && !isSelected;
  const press = () => {
    onPress(badge, isSelected);
    void markNewBadge(id);
  };
  const name = () => {
    void markNewBadge(id);
    setNamed(true);
  };
  return (
    <View style={{ margin: 6 }}>
      <Popover
        isVisible={isNamed}
        onClose={() => setNamed(false)}
        content={
          <TextComponentV45.BodyMMedium color={colorTokens.colorTextOnColorStatis}>
            {badge.name ?? ''}
          </TextComponentV45.BodyMMedium>
        }
      >
        <Pressable
          role="button"
          testID="badge_collection.badge_item"
          aria-label={badge.name}
          aria-pressed={isSelected}
          disabled={isShut}
          onPress={press}
          onLongPress={disabled ? undefined : name}
        >
          <View
            style={[
              tw('rounded-pill overflow-hidden'),
              {
                width: 48,
                height: 48,
                borderWidth: isSelected ? 2 : 1,
                borderColor: isSelected ? colorPalette.purple[50] : colorPalette.gray[20],
              },
            ]}
          >
            <AvatarV45 source={badge.iconUrl} className="bg-transparent" customSize={isSelected ? 44 : 46} />
            {isShut && (
              <View
                testID="badge_collection.badge_item.disabled"
                style={tw('absolute inset-0 bg-white opacity-50')}
              />
            )}
          </View>
          {isSelected && (
            <View
              testID="badge_collection.badge_item.checked"
              style={[
                tw('absolute top-0 right-0 items-center justify-center rounded-pill bg-purple-50'),
                { width: 20, height: 20, marginTop: -4, marginRight: -4 },
              ]}
            >
              <Icon icon="Check" size={10} tintColor={colorTokens.colorIconOnColorStatis} />
            </View>
          )}
          {badge.isNew && !isSelected && !shouldHideBadgeNew && (
            <View
              testID="badge_collection.badge_item.badge_new"
              style={[tw('absolute top-0 right-0'), { marginTop: -6, marginRight: -8 }]}
            >
              <BadgeNew />
            </View>
          )}
        </Pressable>
      </Popover>
    </View>
  );
}
