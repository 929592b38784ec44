import { type Control, type FieldErrors, type RegisterOptions, useController } from 'react-hook-form';

import { TextInput, type TextInputProps } from '../../Input/TextInput';

type Values = Record<string, string>;

export interface TextInputControllerProps extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  // oxlint-disable-next-line typescript/no-explicit-any -- any form can hold the field
  useFormData: { control: Control<any>; formState: { errors: FieldErrors<any> } };
  name: string;
  rules?: RegisterOptions<Values, string>;
  defaultValue?: string;
  /** Is told what was typed, as it was typed. */
  validateValue: (value: string) => void;
  /** A message that the screen shows elsewhere already. */
  helperContent?: string;
}

/** Names may end in a blank while they are typed. */
const untrimmed = 'fullName';

/** A field of a form. */
export function TextInputController({
  useFormData: { control, formState },
  name,
  rules,
  defaultValue = '',
  validateValue,
  helperContent,
  ...rest
}: TextInputControllerProps) {
  const { field } = useController({ control, name, rules, defaultValue });
  const error = formState.errors[name];
  const message = typeof error?.message === 'string' ? error.message : undefined;
  return (
    <TextInput
      error={error}
      value={field.value as string}
      onChangeText={(text) => {
        field.onChange(name === untrimmed ? text : text.trim());
        validateValue(text);
      }}
      helperType={message ? 'error' : undefined}
      helperText={message === helperContent ? '' : message}
      {...(rest as TextInputProps)}
    />
  );
}
