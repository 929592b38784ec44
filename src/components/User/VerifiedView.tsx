import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { Popover, type PopoverProps } from './Popover';

interface VerifiedViewProps {
  isVerified?: boolean;
  size?: number;
  /** While true, which it is unless told otherwise, the mark says nothing when it is pressed. */
  disabled?: boolean;
  placement?: PopoverProps['placement'];
  leftSpacing?: number;
}

/** The mark of a member whose identity was verified. */
export function VerifiedView({
  isVerified,
  size = 14,
  disabled = true,
  placement,
  leftSpacing,
}: VerifiedViewProps) {
  const [isOpen, setOpen] = useState(false);
  const { colors } = useTheme();
  const t = useT();
  if (!isVerified) return null;
  const mark = (
    <Icon
      icon="BadgeCheck"
      size={size}
      tintColor={colorTokens.colorIconBrand}
      testID="avatar.badge"
      aria-label={t('settings:toast_profile_is_verified')}
    />
  );
  return (
    <View style={{ marginLeft: leftSpacing || 6 }}>
      {disabled ? (
        mark
      ) : (
        <Popover
          isVisible={isOpen}
          onClose={() => setOpen(false)}
          placement={placement}
          displayInsets={16}
          contentStyle={{ backgroundColor: colors.neutral80, borderRadius: 8 }}
          content={
            <TextComponent.BodyMRegular useI18n color="white" testID="user_profile.tooltip">
              settings:toast_profile_is_verified
            </TextComponent.BodyMRegular>
          }
        >
          <Pressable role="button" hitSlop={12} onPress={() => setOpen(true)}>
            {mark}
          </Pressable>
        </Popover>
      )}
    </View>
  );
}
