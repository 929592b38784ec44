import { useId, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput as PlatformTextInput,
  type TextInputProps as PlatformTextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { useAnnounced } from '../../platform/useAnnounced';
import { Icon } from '../Icon/Icon';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';
import { describedBy, fieldStyles } from './fieldStyles';
import { useShownText } from './useShownText';

export interface TextAreaProps extends Omit<PlatformTextInputProps, 'style' | 'onFocus' | 'onBlur'> {
  showCountLength?: boolean;
  label?: string;
  errorText?: string;
  outlineColor?: string;
  activeOutlineColor?: string;
  style?: StyleProp<ViewStyle>;
  inputStyleContainer?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** The first generation's field for several lines, which counts what is typed. */
export function TextArea({
  value,
  maxLength = 255,
  showCountLength = true,
  label,
  errorText,
  outlineColor,
  activeOutlineColor,
  style,
  inputStyleContainer,
  inputStyle,
  onChangeText,
  onFocus,
  onBlur,
  ...rest
}: TextAreaProps) {
  const { colors } = useTheme();
  const id = useId();
  useAnnounced(errorText);
  const [text, setText] = useShownText(value);
  const [isFocused, setFocused] = useState(false);
  const outline = isFocused ? (activeOutlineColor ?? colors.purple50) : (outlineColor ?? colors.neutral5);
  return (
    <View testID="text_input.text_area" style={[styles.container, style]}>
      {Boolean(label) && (
        <TextComponent variant="h5Regular" color={colors.neutral80} style={styles.label}>
          {label}
        </TextComponent>
      )}
      <View style={[styles.box, { borderColor: errorText ? colors.red40 : outline }, inputStyleContainer]}>
        <PlatformTextInput
          testID="text_input.text_area.input"
          aria-label={label}
          placeholderTextColor={colors.neutral20}
          selectionColor={colors.gray50}
          textAlignVertical="top"
          {...describedBy(id, errorText, Boolean(errorText))}
          {...rest}
          multiline
          maxLength={maxLength}
          value={text}
          style={[fieldStyles.text, { color: colors.neutral40 }, inputStyle]}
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
      </View>
      <View style={styles.foot}>
        {errorText ? (
          <View aria-live="polite" style={styles.error}>
            <Icon icon="CircleExclamation" size={14} tintColor={colors.red40} />
            <TextComponent
              id={id}
              testID="textarea_error"
              variant="bodySRegular"
              color={colors.red40}
              style={styles.errorText}
            >
              {errorText}
            </TextComponent>
          </View>
        ) : (
          <View />
        )}
        {showCountLength && (
          <TextComponent variant="bodySRegular" color={colors.neutral60}>
            {`${text.length}/${maxLength}`}
          </TextComponent>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { padding: 16 },
  label: { marginBottom: 8 },
  box: {
    borderRadius: 4,
    borderWidth: 1,
    paddingHorizontal: 12,
    paddingVertical: 6,
    minHeight: 84,
    marginBottom: 6,
  },
  foot: { flexDirection: 'row', justifyContent: 'space-between' },
  error: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: 8 },
  errorText: { marginLeft: 4, flexShrink: 1 },
});
