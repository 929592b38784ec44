import { Keyboard, View } from 'react-native';

import { TouchableFade } from '../baseComponents/Button/Touchables';
import { Icon } from '../baseComponents/Icon/Icon';
import type { ImageSource } from '../baseComponents/Image/formatSource';
import { AvatarV45 } from '../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../baseComponents/v4.5/tokens';
import { tw } from '../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../locales/i18n';

interface InputButtonProps {
  label?: TextKey;
  /** For who can't see it, where there is no label. */
  name?: string;
  value?: string;
  placeholder?: string;
  icon?: string;
  leftIcon?: string;
  avatar?: ImageSource;
  helperText?: TextKey;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
}

/** Looks like a field; what stands in it is chosen elsewhere. */
export function InputButton(props: InputButtonProps) {
  const { label, name, value, placeholder, icon, leftIcon, avatar, helperText, disabled, testID, onPress } =
    props;
  const t = useT();
  const title = name ?? (label && t(label));
  return (
    <View>
      {label && (
        <TextComponentV45.BodyMMedium color={colorTokens.colorTextSubtitle} className="mb-tiny">
          {t(label)}
        </TextComponentV45.BodyMMedium>
      )}
      <TouchableFade
        testID={testID}
        aria-label={[title, value || placeholder].filter(Boolean).join(', ')}
        disabled={disabled}
        onPress={() => {
          Keyboard.dismiss();
          onPress();
        }}
        style={[
          { minHeight: 44, minWidth: 80 },
          tw(
            'flex-row items-center gap-small rounded-base border border-colorBorder px-base',
            disabled ? 'bg-colorBackgroundSurface' : 'bg-colorBackgroundPrimary',
          ),
        ]}
      >
        {leftIcon && <Icon icon={leftIcon} size={20} tintColor={colorTokens.colorIconDefault} />}
        {avatar && <AvatarV45.Small source={avatar} />}
        <TextComponentV45.BodyMRegular
          numberOfLines={1}
          color={value && !disabled ? colorTokens.colorTextBodyPrimary : colorTokens.colorTextDisable}
          className="flex-1"
        >
          {value || placeholder}
        </TextComponentV45.BodyMRegular>
        {icon && <Icon icon={icon} size={20} tintColor={colorTokens.colorIconDefault} />}
      </TouchableFade>
      {helperText && (
        <TextComponentV45.BodySMedium color={colorTokens.colorTextSubtitle} className="mt-tiny">
          {t(helperText)}
        </TextComponentV45.BodySMedium>
      )}
    </View>
  );
}
