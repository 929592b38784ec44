import { type ComponentRef, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { useSpoken } from '../../../locales/spoken';
import { Icon } from '../../Icon/Icon';
import { ButtonV45 } from '../Button/ButtonV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

export interface SearchBarHandle {
  /** Shows a text without telling anyone. */
  setText: (text: string) => void;
  focus: () => void;
  blur: () => void;
}

export interface SearchBarProps extends Omit<
  TextInputProps,
  'onFocus' | 'onBlur' | 'onSubmitEditing' | 'style'
> {
  onFocus?: () => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
  /** Icon and hint stand in the middle until the field is used. */
  centerAligned?: boolean;
  rightComponent?: ReactNode;
  searchInputRef?: Ref<SearchBarHandle>;
  inputRef?: Ref<ComponentRef<typeof TextInput>>;
}

/** A field to search in. */
export function SearchBar({
  value = '',
  onChangeText,
  onFocus,
  onBlur,
  onSubmitEditing,
  centerAligned = false,
  rightComponent,
  searchInputRef,
  inputRef,
  ...rest
}: SearchBarProps) {
  const spoken = useSpoken();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [shown, setShown] = useState({ value, text: value });
  if (shown.value !== value) setShown({ value, text: value });
  const [isFocused, setFocused] = useState(false);
  const setText = (text: string) => setShown({ value, text });
  useImperativeHandle(searchInputRef, () => ({
    setText,
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  useImperativeHandle(inputRef, () => input.current!);

  const change = (text: string) => {
    setText(text);
    onChangeText?.(text);
  };
  /** Icon and hint move to where they stand next. */
  const glide = () => {
    if (centerAligned) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  };
  const isCentered = centerAligned && !isFocused && !shown.text;
  return (
    <Pressable role="none" accessible={false} tabIndex={-1} onPress={() => input.current?.focus()}>
      <View style={tw('flex-row items-center gap-tiny')}>
        <View
          style={[
            { minHeight: 44 },
            tw('flex-1 flex-row items-center justify-center rounded-pill bg-colorBackgroundSurface'),
          ]}
        >
          <View style={tw(isCentered ? 'mr-tiny' : 'mx-base')}>
            <Icon icon="iconSearchV45" size={20} tintColor={colorTokens.colorIconDisable} />
          </View>
          <TextInput
            role="searchbox"
            aria-label={rest.placeholder ?? spoken('search')}
            {...rest}
            ref={input}
            value={shown.text}
            autoComplete="off"
            returnKeyType="search"
            placeholderTextColor={colorTokens.colorTextDisable}
            selectionColor={colorTokens.colorTextBodyPrimary}
            onChangeText={change}
            onFocus={() => {
              glide();
              onFocus?.();
              setFocused(true);
            }}
            onBlur={() => {
              glide();
              onBlur?.();
              setFocused(false);
            }}
            onSubmitEditing={() => {
              if (shown.text.trim()) onSubmitEditing?.();
            }}
            style={[styles.input, isCentered ? asWideAsItsHint : styles.wide]}
          />
          {Boolean(shown.text) && (
            <ButtonV45
              hitSlop={12}
              aria-label={spoken('clear')}
              className="mx-base size-5 items-center justify-center"
              onPress={() => {
                change('');
                input.current?.blur();
              }}
            >
              <Icon icon="iconCloseV45" size={16} tintColor={colorTokens.colorIconDefault} />
            </ButtonV45>
          )}
        </View>
        {rightComponent}
      </View>
    </Pressable>
  );
}

/** Phones do this by themselves. */
const asWideAsItsHint = { fieldSizing: 'content' } as object;

const styles = StyleSheet.create({
  input: {
    minWidth: 55,
    minHeight: 44,
    padding: 0,
    fontFamily: 'Inter',
    fontSize: 14,
    color: colorTokens.colorTextBodyPrimary,
    outlineWidth: 0,
  },
  wide: { flex: 1 },
});
