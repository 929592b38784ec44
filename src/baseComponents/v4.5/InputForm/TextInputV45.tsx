import { type ComponentRef, type Ref, useId, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { useSpoken } from '../../../locales/spoken';
import { Icon } from '../../Icon/Icon';
import { describedBy } from '../../Input/fieldStyles';
import { ButtonV45 } from '../Button/ButtonV45';
import { InputBase, type InputFrameProps } from '../Input/InputBase';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, mix, tw } from '../tw';

/** What a reference to a field reaches: focus, blur and clear. */
export type FieldHandle = ComponentRef<typeof TextInput>;

export interface TextInputV45Props extends Omit<TextInputProps, 'onFocus' | 'onBlur'>, InputFrameProps {
  ref?: Ref<FieldHandle>;
  inputRef?: Ref<FieldHandle>;
  /** Looks switched off; typing stays possible. `editable` stops it. */
  disabled?: boolean;
  isFocus?: boolean;
  /** Shows by itself that it has the focus. */
  autoHighlightBorder?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  clearText?: () => void;
  /** The counter's limit where typing may go beyond it. */
  maxLengthAlert?: number;
  /** Without it the counter's room stays free: nothing moves when it comes and goes. */
  showsCounter?: boolean;
  className?: Classes;
}

interface CounterProps {
  value?: string;
  limit: number;
  hasError: boolean;
  isShown: boolean;
}

function Counter({ value = '', limit, hasError, isShown }: CounterProps) {
  const color = hasError ? colorTokens.colorTextBodyDestructive : colorTokens.colorTextSubtitle;
  return (
    <TextComponentV45
      variant="bodySRegular"
      color={color}
      className="mt-small self-end"
      aria-hidden={!isShown}
      style={{ opacity: isShown ? 1 : 0 }}
    >
      {`${value.length}/${limit}`}
    </TextComponentV45>
  );
}

/** A field for text. It shows what it is given: the caller keeps the text. */
export function TextInputV45({
  ref,
  inputRef = ref,
  value,
  label,
  required,
  leftIcon,
  rightIcon,
  rightIconColor,
  onPressRightIcon,
  rightIconLabel,
  errorText,
  isShowErrorText = true,
  helperText,
  loading,
  classNameContainer,
  isFocus = false,
  autoHighlightBorder = false,
  onFocus,
  onBlur,
  disabled = false,
  editable = true,
  clearText,
  multiline = false,
  maxLength,
  maxLengthAlert,
  showsCounter = true,
  className,
  style,
  ...rest
}: TextInputV45Props) {
  const spoken = useSpoken();
  const id = useId();
  const [look, setLook] = useState({ asked: isFocus, isFocused: isFocus });
  if (look.asked !== isFocus) setLook({ asked: isFocus, isFocused: isFocus });
  const highlight = (isFocused: boolean) => {
    if (autoHighlightBorder) setLook({ ...look, isFocused });
  };
  const isOff = disabled || !editable;
  const hint = [isShowErrorText && errorText, helperText].filter(Boolean).join('. ');
  const limit = maxLength ?? maxLengthAlert;
  return (
    <InputBase
      {...{ label, required, leftIcon, rightIcon, rightIconColor, onPressRightIcon, rightIconLabel }}
      {...{ errorText, isShowErrorText, helperText, loading }}
      disabled={isOff}
      isFocus={look.isFocused}
      hintId={id}
      classNameContainer={`${multiline ? 'py-base' : ''} ${classNameContainer || ''}`}
    >
      <View style={tw('flex-1', Boolean(leftIcon) && 'ml-small', Boolean(rightIcon) && 'mr-small')}>
        <View style={tw('flex-row items-center')}>
          <TextInput
            aria-label={label ?? rest.placeholder}
            {...describedBy(id, hint, Boolean(errorText))}
            placeholderTextColor={colorTokens.colorTextDisable}
            {...rest}
            ref={inputRef}
            editable={editable}
            multiline={multiline}
            maxLength={maxLength}
            value={value}
            onFocus={() => (onFocus ? onFocus() : highlight(true))}
            onBlur={() => (onBlur ? onBlur() : highlight(false))}
            style={[
              styles.input,
              multiline && styles.tall,
              { color: isOff ? colorTokens.colorTextDisable : colorTokens.colorTextBodyPrimary },
              mix(className, style) as TextInputProps['style'],
            ]}
          />
          {!multiline && editable && clearText && Boolean(value) && (
            <ButtonV45
              hitSlop={14}
              aria-label={spoken('clear')}
              onPress={clearText}
              className="ml-small size-4 items-center justify-center rounded-full bg-colorBackgroundSurface"
            >
              <Icon icon="iconCloseV45" size={12} tintColor={colorTokens.colorIconDefault} />
            </ButtonV45>
          )}
        </View>
        {multiline && limit && (
          <Counter value={value} limit={limit} hasError={Boolean(errorText)} isShown={showsCounter} />
        )}
      </View>
    </InputBase>
  );
}

/** Phones do this by themselves. */
const asHighAsItsText = { fieldSizing: 'content' } as object;

const styles = StyleSheet.create({
  // At least as high as the box, so that a press anywhere in it reaches the text.
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    padding: 0,
    fontFamily: 'Inter',
    fontSize: 14,
    outlineWidth: 0,
  },
  tall: { maxHeight: 200, lineHeight: 21, textAlignVertical: 'top', ...asHighAsItsText },
});
