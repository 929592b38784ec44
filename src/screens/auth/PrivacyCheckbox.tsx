import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { CheckboxV45 } from '../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';

interface PrivacyCheckboxProps {
  agreed: boolean;
  onPressCheckbox: () => void;
  onPressPrivacy: () => void;
}

export function PrivacyCheckbox({ agreed, onPressCheckbox, onPressPrivacy }: PrivacyCheckboxProps) {
  const t = useT();
  const [before, link, after] = [
    t('auth:privacy_agreement_prefix_text'),
    t('auth:privacy_agreement_text'),
    t('auth:privacy_agreement_suffix_text'),
  ];
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <TouchableFade
        role="checkbox"
        aria-checked={agreed}
        aria-label={before + link + after}
        activeOpacity={0.5}
        hitSlop={10}
        onPress={onPressCheckbox}
      >
        <CheckboxV45 state={agreed ? 'checked' : 'unchecked'} />
      </TouchableFade>
      <TextComponentV45.BodySMedium color={colorTokens.colorTextTitle} className="shrink">
        {before}
        <TextComponentV45.BodySSemiBold
          role="link"
          color={colorTokens.colorTextLink}
          onPress={onPressPrivacy}
        >
          {link}
        </TextComponentV45.BodySSemiBold>
        {after}
      </TextComponentV45.BodySMedium>
    </View>
  );
}
