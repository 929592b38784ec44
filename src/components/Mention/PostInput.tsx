import { type ComponentProps, type Ref, useImperativeHandle, useRef } from 'react';
import { Keyboard, StyleSheet, TextInput, type TextInputProps } from 'react-native';

import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { PasteImage } from '../Media/PasteImage';

export interface PostInputHandle {
  setFocus: () => void;
  setBlur: () => void;
  /** Empties what is shown; the text itself is the owner's. */
  setClear: () => void;
}

export interface PostInputProps extends TextInputProps {
  onPasteImage?: ComponentProps<typeof PasteImage>['onPasteImage'];
  inputRef?: Ref<PostInputHandle>;
  textInputRef?: Ref<FieldHandle>;
  /** Takes all the height that its parent leaves. */
  isFullScreen?: boolean;
}

/** A field of several lines that grows with its text, and takes pasted pictures. */
export function PostInput({
  inputRef,
  textInputRef,
  isFullScreen = true,
  onPasteImage,
  style,
  ...rest
}: PostInputProps) {
  const t = useT();
  const field = useRef<FieldHandle>(null);
  useImperativeHandle(textInputRef, () => field.current!);
  useImperativeHandle(inputRef, () => ({
    setFocus: () => field.current?.focus(),
    setBlur: () => field.current?.blur(),
    setClear: () => field.current?.clear(),
  }));
  const placeholder = t('post:placeholder_create_post');
  return (
    <PasteImage onPasteImage={(image) => onPasteImage?.(image)} style={isFullScreen && styles.full}>
      <TextInput
        multiline
        textAlignVertical="top"
        placeholder={placeholder}
        aria-label={rest.placeholder ?? placeholder}
        placeholderTextColor={colorTokens.colorTextDisable}
        onSubmitEditing={() => Keyboard.dismiss()}
        {...rest}
        ref={field}
        style={[styles.field, isFullScreen && styles.full, style]}
      />
    </PasteImage>
  );
}

/** Phones do this by themselves. */
const asHighAsItsText = { fieldSizing: 'content' } as object;

const styles = StyleSheet.create({
  field: {
    width: '100%',
    padding: 0,
    fontFamily: 'Inter',
    fontSize: 14,
    lineHeight: 21,
    color: colorTokens.colorTextBodyPrimary,
    outlineWidth: 0,
    ...asHighAsItsText,
  },
  full: { flexGrow: 1 },
});
