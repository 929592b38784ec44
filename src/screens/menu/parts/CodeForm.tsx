import type { ReactNode } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ConfirmationCodeInput } from '../../../components/auth/ConfirmationCodeInput';
import type { AuthFields } from '../../../components/auth/formData';
import { CONFIRMATION_CODE_DIGIT_LENGTH, FieldNameType } from '../../../config/authConstants';
import type { TextKey } from '../../../locales/i18n';

interface CodeFormProps {
  /** Says where the code is found. */
  lead: ReactNode;
  /** Why the last code was refused. */
  error?: string;
  /** Stands in the error's place while there is none. */
  hint?: ReactNode;
  /** Other ways to a code. */
  children?: ReactNode;
  button: TextKey;
  isDestructive?: boolean;
  loading: boolean;
  disabled?: boolean;
  onSubmit: (code: string) => void;
}

/** Takes the six digits that prove who is there. What was typed stays when it is refused. */
export function CodeForm(props: CodeFormProps) {
  const { lead, error, hint, children, button, isDestructive, loading, disabled, onSubmit } = props;
  const form = useForm<AuthFields>();
  const code = useWatch({ control: form.control, name: FieldNameType.CODE }) ?? '';
  const isComplete = code.length === CONFIRMATION_CODE_DIGIT_LENGTH;
  const submit = () => {
    if (!isComplete || loading || disabled) return;
    Keyboard.dismiss();
    onSubmit(code);
  };
  const Button = isDestructive ? ButtonV45.Destructive : ButtonV45.Primary;
  return (
    <View style={tw('gap-large')}>
      {lead}
      <ConfirmationCodeInput useFormData={form} isError={Boolean(error)} onSubmit={submit} />
      <View style={[tw('items-center justify-center'), { minHeight: 20 }]}>
        {error ? <HelperText type="error" text={error} /> : hint}
      </View>
      {children}
      <Button
        type={isDestructive ? 'ghost' : 'solid'}
        size="large"
        useI18n
        testID="code_form.submit"
        loading={loading}
        disabled={!isComplete || disabled}
        onPress={submit}
      >
        {button}
      </Button>
    </View>
  );
}
