import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput as PlatformTextInput,
  type TextInputProps as PlatformTextInputProps,
  View,
  type ViewStyle,
} from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { Icon } from '../Icon/Icon';
import { dimension, useTheme } from '../theme';
import { boxedTextScale } from '../typography';
import { fieldStyles } from './fieldStyles';
import type { PlatformInput } from './TextInput';
import { useShownText } from './useShownText';

export const SEARCH_INPUT_SIZES = { small: 28, medium: 32, large: 36 } as const;

export interface SearchInputHandle {
  /** Shows a text without a word to `onChangeText`. */
  setText: (text: string) => void;
  focus: () => void;
  blur: () => void;
}

export interface SearchInputProps extends Omit<
  PlatformTextInputProps,
  'style' | 'onFocus' | 'onBlur' | 'onSubmitEditing'
> {
  size?: keyof typeof SEARCH_INPUT_SIZES;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Never called for blanks. */
  onSubmitEditing?: () => void;
  searchInputRef?: Ref<SearchInputHandle>;
  inputRef?: RefObject<PlatformInput | null>;
  style?: StyleProp<ViewStyle>;
}

/** The first generation's search field. */
export function SearchInput({
  value,
  size = 'medium',
  onChangeText,
  onFocus,
  onBlur,
  onSubmitEditing,
  searchInputRef,
  inputRef,
  style,
  ...rest
}: SearchInputProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  const ownRef = useRef<PlatformInput>(null);
  const field = inputRef ?? ownRef;
  const [text, setText] = useShownText(value);
  const [isFocused, setFocused] = useState(false);
  useImperativeHandle(searchInputRef, () => ({
    setText,
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));
  const change = (next: string) => {
    setText(next);
    onChangeText?.(next);
  };
  return (
    <View
      testID="search_input"
      style={[
        styles.box,
        { backgroundColor: colors.white, borderColor: colors.neutral5 },
        style,
        { height: SEARCH_INPUT_SIZES[size] },
        isFocused && { borderColor: colors.purple50 },
      ]}
    >
      <View style={styles.row}>
        <View style={styles.icon}>
          <Icon testID="search_input.icon" icon="search" size={18} tintColor={colors.neutral20} />
        </View>
        <PlatformTextInput
          maxFontSizeMultiplier={boxedTextScale}
          testID="search_input.input"
          role="searchbox"
          aria-label={rest.placeholder}
          placeholderTextColor={colors.neutral20}
          selectionColor={colors.gray50}
          autoComplete="off"
          returnKeyType="search"
          {...rest}
          ref={field}
          value={text}
          style={[fieldStyles.text, styles.input, { color: colors.neutral80 }]}
          onChangeText={change}
          onFocus={() => {
            onFocus?.();
            setFocused(true);
          }}
          onBlur={() => {
            onBlur?.();
            setFocused(false);
          }}
          onSubmitEditing={() => {
            if (text.trim()) onSubmitEditing?.();
          }}
        />
        {text !== '' && (
          <Icon
            testID="search_input.icon_clear"
            icon="iconClose"
            size={8}
            tintColor={colors.neutral40}
            aria-label={spoken('clear')}
            ignoreInternet
            hitSlop={{ top: 18, bottom: 18, left: 16, right: 12 }}
            style={styles.clear}
            onPress={() => {
              change('');
              field.current?.focus();
            }}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingLeft: 8, paddingRight: 12, borderRadius: 24, borderWidth: 1, justifyContent: 'center' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 8 },
  input: { height: '100%', fontSize: dimension.sizes.bodySMedium },
  clear: { marginLeft: 8 },
});
