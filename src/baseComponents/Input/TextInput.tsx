import { memo, type ReactNode, type Ref, useId, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput as PlatformTextInput,
  type TextInputProps as PlatformTextInputProps,
  View,
  type ViewStyle,
} from 'react-native';

import { useT } from '../../locales/i18n';
import { useAnnounced } from '../../platform/useAnnounced';
import { Icon, type IconProps } from '../Icon/Icon';
import { TextComponent, type TextComponentProps } from '../Text/TextComponent';
import { dimension, type Theme, useTheme } from '../theme';
import { boxedTextScale } from '../typography';
import { describedBy, fieldStyles } from './fieldStyles';
import { getTextHelperColor, type HelperType } from './getTextHelperColor';
import { useShownText } from './useShownText';

export type PlatformInput = React.ComponentRef<typeof PlatformTextInput>;

export interface TextInputProps extends Omit<PlatformTextInputProps, 'style' | 'onFocus' | 'onBlur'> {
  ref?: Ref<PlatformInput>;
  onFocus?: () => void;
  onBlur?: () => void;
  label?: string;
  labelProps?: TextComponentProps;
  isShowTextOptional?: boolean;
  /** Anything true puts the field in its error look. */
  error?: unknown;
  helperText?: string;
  helperType?: HelperType;
  helperTextProps?: TextComponentProps;
  helperStyle?: StyleProp<ViewStyle>;
  /** An underlined action after the hint. */
  helperAction?: string;
  helperActionOnPress?: () => void;
  /** The label stands left of the field. */
  horizontal?: boolean;
  leftIcon?: string;
  leftIconProps?: IconProps;
  RightComponent?: ReactNode;
  renderCustomLeftComponent?: () => ReactNode;
  renderCustomRightComponent?: () => ReactNode;
  outlineColor?: string;
  activeOutlineColor?: string;
  textColor?: string;
  isLowerCase?: boolean;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
}

type Outline = Pick<TextInputProps, 'error' | 'editable' | 'outlineColor' | 'activeOutlineColor'> & {
  isFocused: boolean;
};

function getOutlineColor({ colors }: Theme, field: Outline) {
  if (field.error) return colors.red40;
  if (!field.editable) return colors.neutral5;
  if (field.isFocused) return field.activeOutlineColor ?? colors.purple50;
  return field.outlineColor ?? colors.neutral5;
}

function Label({ label, labelProps, isShowTextOptional, horizontal }: TextInputProps) {
  const t = useT();
  const { colors } = useTheme();
  return (
    <View
      style={
        horizontal
          ? { marginRight: 32, maxWidth: dimension.deviceWidth / 3 }
          : { marginBottom: 8, maxWidth: dimension.deviceWidth }
      }
    >
      <TextComponent variant="bodyMRegular" color={colors.neutral80} {...labelProps}>
        {label}
        {isShowTextOptional && (
          <TextComponent variant="bodyMRegular" color={colors.neutral20}>
            {` (${t('common:text_optional')})`}
          </TextComponent>
        )}
      </TextComponent>
    </View>
  );
}

interface HintProps extends TextInputProps {
  id: string;
}

function Hint({ id, error, helperText, helperType, helperTextProps, helperStyle, ...rest }: HintProps) {
  const theme = useTheme();
  const color = getTextHelperColor(theme, error ? 'error' : helperType);
  useAnnounced(error ? helperText : undefined);
  return (
    <View style={[styles.hint, helperStyle]}>
      {Boolean(error) && (
        <Icon
          testID="text_input.error_icon"
          icon="CircleExclamation"
          size={14}
          tintColor={theme.colors.red40}
        />
      )}
      <View aria-live="polite" style={styles.hintText}>
        <TextComponent
          id={id}
          testID="text_input.text_helper"
          variant="bodySRegular"
          {...helperTextProps}
          style={[color, helperTextProps?.style]}
        >
          {helperText}
          {Boolean(rest.helperAction) && ' '}
          {Boolean(rest.helperAction) && (
            <TextComponent
              testID="text_input.text_helper_action"
              variant="bodyMSemiBold"
              role="link"
              onPress={rest.helperActionOnPress}
              style={[color, styles.action]}
            >
              {rest.helperAction}
            </TextComponent>
          )}
        </TextComponent>
      </View>
    </View>
  );
}

/** The first generation's field for one line of text. */
export const TextInput = memo(function TextInput({
  ref,
  value,
  onChangeText,
  onFocus,
  onBlur,
  label,
  labelProps,
  isShowTextOptional,
  error,
  helperText,
  helperType,
  helperTextProps,
  helperStyle,
  helperAction,
  helperActionOnPress,
  editable = true,
  horizontal,
  leftIcon,
  leftIconProps,
  RightComponent,
  renderCustomLeftComponent,
  renderCustomRightComponent,
  outlineColor,
  activeOutlineColor,
  textColor,
  isLowerCase,
  style,
  inputStyle,
  ...rest
}: TextInputProps) {
  const theme = useTheme();
  const { colors } = theme;
  const id = useId();
  const [text, setText] = useShownText(value);
  const [isFocused, setFocused] = useState(false);
  const borderColor = getOutlineColor(theme, {
    error,
    editable,
    isFocused,
    outlineColor,
    activeOutlineColor,
  });
  return (
    <View testID="text_input" style={[styles.container, horizontal && styles.horizontal, style]}>
      {Boolean(label) && <Label {...{ label, labelProps, isShowTextOptional, horizontal }} />}
      <View style={[styles.row, horizontal && styles.fill]}>
        {Boolean(leftIcon) && (
          <View style={[styles.leftIcon, { backgroundColor: colors.neutral2, borderColor: colors.neutral5 }]}>
            <Icon
              testID="text_input.left_icon"
              icon={leftIcon}
              size={22}
              tintColor={colors.neutral20}
              {...leftIconProps}
            />
          </View>
        )}
        <View
          style={[
            styles.box,
            Boolean(leftIcon) && styles.joined,
            { borderColor, backgroundColor: editable ? colors.white : colors.neutral2 },
            inputStyle,
          ]}
        >
          {renderCustomLeftComponent?.()}
          <View style={styles.content}>
            <PlatformTextInput
              maxFontSizeMultiplier={boxedTextScale}
              ref={ref}
              testID="text_input.input"
              aria-label={label}
              placeholderTextColor={colors.neutral20}
              selectionColor={colors.gray50}
              editable={editable}
              {...describedBy(id, helperText, Boolean(error))}
              {...rest}
              value={text}
              style={[
                fieldStyles.text,
                styles.input,
                { color: textColor ?? (editable ? colors.neutral80 : colors.neutral40) },
                isLowerCase && styles.lowerCase,
              ]}
              onChangeText={(next) => {
                setText(next);
                onChangeText?.(next);
              }}
              onFocus={() => {
                onFocus?.();
                setFocused(true);
              }}
              onBlur={() => {
                onBlur?.();
                setFocused(false);
              }}
            />
            {Boolean(RightComponent) && <View style={styles.right}>{RightComponent}</View>}
          </View>
          {renderCustomRightComponent?.()}
        </View>
      </View>
      {Boolean(helperText) && (
        <Hint
          {...{ id, error, helperText, helperType, helperTextProps, helperStyle }}
          {...{ helperAction, helperActionOnPress }}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  container: { marginVertical: 4 },
  horizontal: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  row: { flexDirection: 'row', height: 40 },
  leftIcon: { borderWidth: 1, borderTopLeftRadius: 6, borderBottomLeftRadius: 6, padding: 8 },
  box: { flex: 1, flexDirection: 'row', borderWidth: 1, borderRadius: 6 },
  joined: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  content: { flex: 1, flexDirection: 'row', height: 40, alignItems: 'center', alignSelf: 'center' },
  input: { height: 40, paddingHorizontal: 16 },
  lowerCase: { textTransform: 'lowercase' },
  right: { paddingRight: 16 },
  hint: { flexDirection: 'row', marginTop: 4, paddingRight: 4 },
  hintText: { flex: 1, paddingHorizontal: 4 },
  action: { textDecorationLine: 'underline' },
});
