import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useSpoken } from '../../../locales/spoken';
import { Icon } from '../../Icon/Icon';
import { HelperText } from '../HelperText/HelperText';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, tw } from '../tw';

export interface InputFrameProps {
  label?: string;
  required?: boolean;
  leftIcon?: string;
  rightIcon?: string;
  rightIconColor?: string;
  onPressRightIcon?: () => void;
  /** What the right icon does, for who can't see it. */
  rightIconLabel?: string;
  errorText?: string;
  /** False keeps the border and hides the line. */
  isShowErrorText?: boolean;
  helperText?: string;
  loading?: boolean;
  classNameContainer?: Classes;
}

interface InputBaseProps extends InputFrameProps {
  isFocus?: boolean;
  disabled?: boolean;
  /** By it the field inside can name the lines below the box. */
  hintId?: string;
  children?: ReactNode;
}

/** The frame of a field: label, box, icons and the lines below. */
export function InputBase({
  label,
  required = false,
  leftIcon,
  rightIcon,
  rightIconColor,
  onPressRightIcon,
  rightIconLabel,
  errorText,
  isShowErrorText = true,
  helperText,
  isFocus = false,
  disabled = false,
  loading = false,
  classNameContainer,
  hintId,
  children,
}: InputBaseProps) {
  const spoken = useSpoken();
  const tint = disabled ? colorTokens.colorIconDisable : colorTokens.colorIconDefault;
  const isThick = !disabled && (isFocus || Boolean(errorText));
  const box = tw(
    'flex-row items-center rounded-base px-base border border-colorBorder bg-colorBackgroundPrimary',
    isFocus && 'border-2 border-colorBorderActive',
    Boolean(errorText) && 'border-2 border-colorBorderDestructive',
    disabled && 'border border-colorBorder bg-colorBackgroundSurface',
    classNameContainer,
  );
  return (
    <View>
      {Boolean(label) && (
        <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextSubtitle} className="mb-tiny">
          {`${label}${required ? ' *' : ''}`}
        </TextComponentV45>
      )}
      <View style={[isThick ? styles.thick : styles.thin, box]}>
        {leftIcon && <Icon icon={leftIcon} size={20} tintColor={tint} />}
        {children}
        {rightIcon && (
          <Icon
            icon={rightIcon}
            size={20}
            tintColor={rightIconColor ?? tint}
            aria-label={rightIconLabel}
            onPress={onPressRightIcon}
          />
        )}
        {loading && (
          <ActivityIndicator
            size={20}
            aria-label={spoken('loading')}
            color={colorTokens.colorTextButtonLabelSecondary}
            style={tw('ml-small')}
          />
        )}
      </View>
      <View id={hintId}>
        {Boolean(errorText) && isShowErrorText && (
          <HelperText type="error" text={errorText} className="mt-tiny" />
        )}
        {Boolean(helperText) && <HelperText showIcon={false} text={helperText} className="mt-tiny" />}
      </View>
    </View>
  );
}

// The thicker border grows outwards, so that nothing moves when it comes.
const styles = StyleSheet.create({
  thin: { minHeight: 44 },
  thick: { minHeight: 46, margin: -1 },
});
