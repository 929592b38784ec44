import {
  type Control,
  type FieldPath,
  type FieldValues,
  type RegisterOptions,
  useController,
} from 'react-hook-form';

import { TextInput, type TextInputProps } from '../../Input/TextInput';

export interface TextInputControllerProps<Values extends FieldValues> extends Omit<
  TextInputProps,
  'defaultValue'
> {
  useFormData: { control: Control<Values> };
  name: FieldPath<Values>;
  rules?: RegisterOptions<Values, FieldPath<Values>>;
  defaultValue?: string;
  /** Is told what was typed, as it was typed. */
  validateValue: (value: string) => void;
  /** A message that the screen shows elsewhere already. */
  helperContent?: string;
  /** Only heard: screens draw their own. */
  label?: string;
}

/** Names may end in a blank while they are typed. */
const untrimmed = 'fullName';

/** A field of a form. */
export function TextInputController<Values extends FieldValues>({
  useFormData: { control },
  name,
  rules,
  defaultValue = '',
  validateValue,
  helperContent,
  label,
  ...rest
}: TextInputControllerProps<Values>) {
  const { field, fieldState } = useController({
    control,
    name,
    rules,
    defaultValue: defaultValue as never,
  });
  const { error } = fieldState;
  const message = error?.message;
  return (
    <TextInput
      aria-label={label}
      error={error}
      value={field.value}
      onChangeText={(text) => {
        field.onChange(name === untrimmed ? text : text.trim());
        validateValue(text);
      }}
      helperType={message ? 'error' : undefined}
      helperText={message === helperContent ? '' : message}
      {...rest}
    />
  );
}
