import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';
import { type PasswordRule, validateRules } from './passwordRules';

const texts: Record<PasswordRule, TextKey> = {
  isLimitCharacter: 'auth:text_err_password_characters',
  isUppercaseLetter: 'auth:text_err_password_required_upper_case',
  isLowercaseLetter: 'auth:text_err_password_required_lower_case',
  isDigits: 'auth:text_err_password_required_number',
  isSpecialCharacter: 'auth:text_err_password_required_symbols',
  isHasNoWhiteSpaceAtStartOrEnd: 'auth:text_err_password_required_dont_contain_whitespace',
};

interface RuleRowProps {
  isMet: boolean;
  text: TextKey;
  /** Of the icon. */
  size?: number;
}

export const RuleRow = ({ isMet, text, size = 16 }: RuleRowProps) => (
  <View style={tw('flex-row items-center gap-small')}>
    {isMet ? (
      <Icon icon="iconCheckFilled" size={size} tintColor={colorTokens.colorIconSuccess} />
    ) : (
      <Icon icon="iconCheckCircleV45" size={size} />
    )}
    <TextComponentV45.BodySRegular
      useI18n
      color={isMet ? colorTokens.colorTextBodyPrimary : colorTokens.colorTextDisable}
      className="shrink"
    >
      {text}
    </TextComponentV45.BodySRegular>
  </View>
);

/** The rules for a new password, and which of them it keeps. */
export function PasswordChecklist({ password, size }: { password: string; size?: number }) {
  const kept = validateRules(password);
  return (
    <View style={tw('gap-tiny')}>
      {(Object.keys(texts) as PasswordRule[]).map((rule) => (
        <RuleRow key={rule} isMet={kept[rule]} text={texts[rule]} size={size} />
      ))}
    </View>
  );
}
