import {
  type FieldValues,
  type Path,
  type PathValue,
  useController,
  type UseFormReturn,
} from 'react-hook-form';

import type { TextInputV45Props } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { type TextKey, useT } from '../../locales/i18n';
import { PasswordField } from '../auth/PasswordField';

export interface PasswordInputControllerProps<Fields extends FieldValues> extends Omit<
  TextInputV45Props,
  'label' | 'placeholder' | 'value' | 'onChangeText'
> {
  useFormData: UseFormReturn<Fields>;
  name: Path<Fields>;
  label: TextKey;
  placeholder: TextKey;
  /** The error of an empty field. Without this text the field may be left empty. */
  emptyText?: TextKey;
  loading?: boolean;
  /** After each change, once the field is checked. */
  validateValue?: () => void;
}

/** A password or recovery key of a form, exactly as it is typed. An error goes with the next change. */
export function PasswordInputController<Fields extends FieldValues>({
  useFormData: { control, trigger },
  name,
  label,
  placeholder,
  emptyText,
  loading = false,
  validateValue,
  ...rest
}: PasswordInputControllerProps<Fields>) {
  const t = useT();
  const { field, fieldState } = useController({
    control,
    name,
    defaultValue: '' as PathValue<Fields, Path<Fields>>,
    rules: { required: emptyText && t(emptyText) },
  });
  return (
    <PasswordField
      inputRef={field.ref}
      testID={`wallet.${name}`}
      label={t(label)}
      placeholder={t(placeholder)}
      autoComplete="off"
      autoHighlightBorder
      editable={!loading}
      {...rest}
      value={field.value}
      errorText={fieldState.error?.message}
      onChangeText={(text) => {
        field.onChange(text);
        void trigger(name).then(validateValue);
      }}
    />
  );
}
