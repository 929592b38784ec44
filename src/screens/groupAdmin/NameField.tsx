import { TextInputV45 } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { useT } from '../../locales/i18n';

const [shortest, longest] = [2, 64];

interface NameFieldProps {
  value?: string;
  error?: string;
  /** Says that the name is too short. */
  tooShort: string;
  label?: string;
  required?: boolean;
  /** Shows the error in place of the hint, and no button that empties the field. */
  isPlain?: boolean;
  placeholder: string;
  testID: string;
  onChange: (text: string, error?: string) => void;
}

/** A field for the name of a community or group. */
export function NameField({ value = '', error, tooShort, isPlain, onChange, ...rest }: NameFieldProps) {
  const t = useT();
  const change = (text: string) => onChange(text, text.trim().length < shortest ? tooShort : undefined);
  return (
    <TextInputV45
      {...rest}
      autoHighlightBorder
      maxLength={longest}
      value={value}
      errorText={error}
      helperText={isPlain && error ? undefined : t('settings:text_max_characters')}
      clearText={isPlain ? undefined : () => change('')}
      onChangeText={change}
    />
  );
}
