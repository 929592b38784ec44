import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';
import type { PasswordRule, validateRules } from './passwordRules';

const texts: Record<PasswordRule, TextKey> = {
  isLimitCharacter: 'auth:text_err_password_characters',
  isUppercaseLetter: 'auth:text_err_password_required_upper_case',
  isLowercaseLetter: 'auth:text_err_password_required_lower_case',
  isDigits: 'auth:text_err_password_required_number',
  isSpecialCharacter: 'auth:text_err_password_required_symbols',
  isHasNoWhiteSpaceAtStartOrEnd: 'auth:text_err_password_required_dont_contain_whitespace',
};

interface PasswordValidationProps {
  form: ReturnType<typeof validateRules>;
  isBelow?: boolean;
}

/** Lies over what stands above the field, or below it, so that nothing moves when it comes. */
export const PasswordValidation = ({ form, isBelow = false }: PasswordValidationProps) => (
  <ShadowView
    variant="shadow5"
    pointerEvents="none"
    className="absolute z-10 rounded-lg border border-colorBorder p-base gap-tiny"
    style={{ [isBelow ? 'top' : 'bottom']: '100%', left: -1, right: -1 }} // over a field's highlight too
  >
    {(Object.keys(texts) as PasswordRule[]).map((rule) => (
      <View key={rule} style={tw('flex-row items-center gap-small')}>
        {form[rule] ? (
          <Icon icon="iconCheckFilled" size={16} tintColor={colorTokens.colorIconSuccess} />
        ) : (
          <Icon icon="iconCheckCircleV45" size={16} />
        )}
        <TextComponentV45.BodySRegular
          useI18n
          color={form[rule] ? colorTokens.colorTextBodyPrimary : colorTokens.colorTextDisable}
          className="shrink"
        >
          {texts[rule]}
        </TextComponentV45.BodySRegular>
      </View>
    ))}
  </ShadowView>
);
