import { memo, useState } from 'react';

import { useSpoken } from '../../locales/spoken';
import { Icon } from '../Icon/Icon';
import { useTheme } from '../theme';
import { TextInput, type TextInputProps } from './TextInput';

export interface PasswordInputProps extends TextInputProps {
  hideEyeIcon?: boolean;
  iconColor?: string;
}

/** A field whose text stays hidden until its eye is pressed. */
export const PasswordInput = memo(function PasswordInput({
  hideEyeIcon = false,
  iconColor,
  ...rest
}: PasswordInputProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  const [isHidden, setHidden] = useState(true);
  return (
    <TextInput
      testID="password_input"
      secureTextEntry={isHidden}
      autoCapitalize="none"
      autoCorrect={false}
      RightComponent={
        !hideEyeIcon && (
          <Icon
            icon={isHidden ? 'iconEyeOff' : 'iconEye'}
            size={24}
            tintColor={iconColor ?? colors.neutral80}
            aria-label={spoken(isHidden ? 'showPassword' : 'hidePassword')}
            onPress={() => setHidden(!isHidden)}
          />
        )
      }
      {...rest}
    />
  );
});
