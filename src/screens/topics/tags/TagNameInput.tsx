/*
 * The field for a tag's name, shared by creating and renaming, with the rules for that name.
 * Callers hold the raw text, let it through with isTagName and send what toTagName makes of it.
 */
import { View } from 'react-native';

import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';

/**
 * Enforced by the field itself, on the raw text with its spaces; isTagName checks just the lower
 * bound.
 */
const most = 32;
const least = 3;

/** As a tag is stored. */
export const toTagName = (text: string) => text.trim().toUpperCase();
/**
 * Trims as toTagName does, so a name that passes is still long enough when sent: " AB " counts 2
 * and fails, " ABC " counts 3 and passes.
 */
export const isTagName = (text: string) => text.trim().length >= least;

interface TagNameInputProps {
  label?: string;
  value: string;
  onChangeText: (text: string) => void;
}

/** The name of a tag, and what is done with it. */
export function TagNameInput({ label, value, onChangeText }: TagNameInputProps) {
  const t = useT();
  return (
    <View style={tw('gap-small')}>
      <TextInputV45
        testID="tag_name"
        autoHighlightBorder
        label={label}
        placeholder={t('tags:input_tag')}
        helperText={t('tags:input_tag_require_max_length')}
        maxLength={most}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="off"
        value={value}
        onChangeText={onChangeText}
        clearText={() => onChangeText('')}
      />
      <HelperText
        variant="filler"
        text={t('tags:message_notice')}
        className="bg-colorBackgroundSurface p-small"
      />
    </View>
  );
}
