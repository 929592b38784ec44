import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { Icon } from '../Icon/Icon';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';
import type { AvatarProps } from './Avatar';
import {
  ACTION_CONTAINER_SIZES,
  ACTION_ICON_SIZES,
  PRIVACY_ICON_SIZES,
  PRIVACY_ICON_VIEW_SIZES,
} from './avatarStyles';

interface AvatarMarksProps extends AvatarProps {
  size: number;
  box: ViewStyle;
}

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

/** The marks over an avatar's picture, from back to front. */
export function AvatarMarks({
  variant = 'base',
  size,
  box,
  counter,
  status,
  actionIcon,
  onPressAction,
  badge,
  badgeBottom,
  badgeCheck,
  badgeCheckSize = 16,
  iconCheckSize = 12,
  privacyIcon,
}: AvatarMarksProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  return (
    <>
      {Boolean(counter) && (
        <View style={[box, styles.mark, styles.counter, { backgroundColor: colors.neutral60 }]}>
          <TextComponent.BodyXSMedium color={colors.white} numberOfLines={1}>
            {`+${counter}`}
          </TextComponent.BodyXSMedium>
        </View>
      )}
      {Boolean(status) && (
        <View
          testID="avatar.status"
          role="img"
          aria-label={spoken('online')}
          style={[
            circle(size / 3),
            styles.mark,
            styles.corner,
            { backgroundColor: colors.green50, borderColor: colors.white },
          ]}
        />
      )}
      {onPressAction && (
        <View
          testID="avatar.action_icon"
          style={[
            circle(ACTION_CONTAINER_SIZES),
            styles.mark,
            styles.action,
            { backgroundColor: colors.neutral2 },
          ]}
        >
          {Boolean(actionIcon) && (
            <Icon
              buttonTestID="avatar.action_icon.button"
              icon={actionIcon}
              size={ACTION_ICON_SIZES}
              tintColor={colors.neutral40}
              aria-label={spoken('more')}
              hitSlop={{ top: 16, right: 16, bottom: 16, left: 16 }}
              onPress={onPressAction}
            />
          )}
        </View>
      )}
      {Boolean(badge) && (
        <View
          testID="avatar.badge"
          style={[styles.mark, styles.badge, badgeBottom ? styles.bottom : styles.top]}
        >
          <Icon icon={badge} size={(size / 2) * 0.45} />
        </View>
      )}
      {badgeCheck && (
        <View
          testID="avatar.badge_check"
          style={[
            circle(badgeCheckSize),
            styles.mark,
            styles.corner,
            styles.check,
            { backgroundColor: colors.green50, borderColor: colors.white },
          ]}
        >
          <Icon icon="Check" size={iconCheckSize} tintColor={colors.neutral80} />
        </View>
      )}
      {Boolean(privacyIcon) && (
        <View
          style={[
            circle(PRIVACY_ICON_VIEW_SIZES[variant]),
            styles.mark,
            styles.privacy,
            { backgroundColor: colors.blue50 },
          ]}
        >
          <Icon icon={privacyIcon} size={PRIVACY_ICON_SIZES[variant]} tintColor={colors.white} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  counter: { top: 0, left: 0 },
  corner: { right: 0, bottom: 0, borderWidth: 1 },
  action: { top: -4, right: -4 },
  badge: { right: 0, padding: 2, borderRadius: 4, backgroundColor: 'white' },
  top: { top: 0 },
  bottom: { bottom: 0 },
  check: { boxShadow: '0 1px 1px rgba(0, 0, 0, 0.1)' },
  privacy: { right: -2, bottom: -2 },
});
