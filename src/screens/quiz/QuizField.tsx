import { type Control, type FieldPath, type FieldValues, useController } from 'react-hook-form';

import { TextInputV45, type TextInputV45Props } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import type { Rules } from './quizRules';

interface QuizFieldProps<Values extends FieldValues> extends Omit<
  TextInputV45Props,
  'value' | 'onChangeText'
> {
  control: Control<Values>;
  name: FieldPath<Values>;
  rules?: Rules;
  /** Told what was typed, once the form has it. */
  onType?: (text: string) => void;
}

/** A field of a quiz's forms, with the first thing that is wrong with it. */
export function QuizField<Values extends FieldValues>({
  control,
  name,
  rules = {},
  onType,
  ...rest
}: QuizFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name, rules: { validate: rules } });
  return (
    <TextInputV45
      autoHighlightBorder
      {...rest}
      value={field.value ?? ''}
      errorText={fieldState.error?.message}
      onChangeText={(text) => {
        field.onChange(text);
        onType?.(text);
      }}
    />
  );
}
