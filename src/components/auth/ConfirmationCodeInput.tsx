import { useEffect, useRef, useState } from 'react';
import { useController } from 'react-hook-form';
import { Platform, StyleSheet, TextInput, View } from 'react-native';

import { isTyping } from '../../baseComponents/keyboard/isTyping';
import { selectText } from '../../baseComponents/v4.5/Input/selectText';
import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { CONFIRMATION_CODE_DIGIT_LENGTH, FieldNameType } from '../../config/authConstants';
import { useT } from '../../locales/i18n';
import { Sensitive } from '../../platform/sessionRecording';
import { codeRegex } from '../../utils/regexes';
import type { FormData } from './formData';

const places = Array.from({ length: CONFIRMATION_CODE_DIGIT_LENGTH }, (_, place) => place);
const focusDelay = 500;
// Where there is less room, the gaps shrink before the boxes do.
const [side, gap, leastGap] = [44, 8, 2];

interface ConfirmationCodeInputProps {
  useFormData: FormData;
  isError?: boolean;
  /** Is told what was typed, once the form has checked it. */
  onChangeText?: (text: string) => void;
  onSubmit?: () => void;
}

/** Six boxes for the code that the platform has sent. One field lies over them, so that a code can be pasted. */
export function ConfirmationCodeInput({
  useFormData: { control, trigger },
  isError = false,
  onChangeText,
  onSubmit,
}: ConfirmationCodeInputProps) {
  const t = useT();
  const ref = useRef<FieldHandle>(null);
  const [isFocused, setFocused] = useState(false);
  const message = t('auth:text_err_code');
  const { field } = useController({
    control,
    name: FieldNameType.CODE,
    defaultValue: '',
    rules: { required: message, pattern: { value: codeRegex, message } },
  });
  const code = field.value ?? '';

  useEffect(() => {
    // A keyboard that opens while the panel still moves makes both of them stutter.
    const timer = setTimeout(() => {
      if (!isTyping()) ref.current?.focus();
    }, focusDelay);
    return () => clearTimeout(timer);
  }, []);

  // A wrong code is there to be typed anew.
  useEffect(() => {
    if (isError) ref.current?.focus();
  }, [isError]);

  const change = async (typed: string) => {
    const isNew = isError && code.length === places.length && typed.length > code.length;
    const text = (isNew ? typed.replace(code, '') : typed).replaceAll(/\s/g, '').slice(0, places.length);
    field.onChange(text);
    await trigger(FieldNameType.CODE);
    onChangeText?.(text);
  };

  return (
    <Sensitive style={styles.row}>
      <View aria-hidden style={[tw('flex-row justify-between'), { gap: leastGap }]}>
        {places.map((place) => (
          <View
            key={place}
            style={[
              styles.box,
              tw('shrink items-center justify-center rounded-base border border-colorBorder'),
              isFocused &&
                place === Math.min(code.length, places.length - 1) &&
                tw('border-colorBorderActive'),
              isError && tw('border-colorBorderDestructive'),
            ]}
          >
            <TextComponentV45.H4Medium color={code[place] ? undefined : colorTokens.colorTextDisable}>
              {code[place] ?? '_'}
            </TextComponentV45.H4Medium>
          </View>
        ))}
      </View>
      <TextInput
        ref={ref}
        testID="forgot_password.input_code"
        aria-label={t('auth:input_label_code')}
        aria-invalid={isError}
        value={code}
        onChangeText={(text) => void change(text)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onSubmitEditing={onSubmit}
        inputMode="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        // A finger can't know between which digits it would put the cursor.
        onSelectionChange={({ nativeEvent: { selection } }) => {
          if (selection.start === selection.end && selection.end < code.length) {
            selectText(ref.current, code.length, code.length);
          }
        }}
        caretHidden={Platform.OS !== 'android'} // which then offers nothing to paste
        selectionColor="transparent"
        style={styles.field}
      />
    </Sensitive>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'center', width: '100%', maxWidth: places.length * (side + gap) - gap },
  box: { width: side, height: side },
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: 'transparent', fontSize: 16 },
});
