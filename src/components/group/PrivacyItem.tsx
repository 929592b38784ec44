import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { RadioButton } from '../../baseComponents/v4.5/RadioButton/RadioButton';
import { RowPress } from '../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { GroupPrivacyType } from '../../config/groupPrivacy';
import { type TextKey, useT } from '../../locales/i18n';

interface PrivacyItemProps {
  value: GroupPrivacyType;
  icon: string;
  /** A key of the texts, or a text. */
  title: string;
  subtitle?: string;
  selectedPrivacy?: string;
  onPress: (value: GroupPrivacyType) => void;
}

/** One privacy that a group can have: who may find and join it. */
export function PrivacyItem({ value, icon, title, subtitle, selectedPrivacy, onPress }: PrivacyItemProps) {
  const t = useT();
  const press = () => onPress(value);
  const texts = [title, subtitle].filter(Boolean).map((text) => t(text as TextKey));
  return (
    <RowPress onPress={press}>
      <View style={tw('flex-row items-center gap-base py-small')}>
        <View style={tw('size-big items-center justify-center rounded-base bg-colorBackgroundSurface')}>
          <Icon icon={icon} size={20} tintColor={colorTokens.colorIconDefault} />
        </View>
        <View style={tw('flex-1')}>
          <TextComponentV45.BodyMSemiBold>{texts[0]}</TextComponentV45.BodyMSemiBold>
          {texts[1] && (
            <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
              {texts[1]}
            </TextComponentV45.BodySRegular>
          )}
        </View>
        <RadioButton aria-label={texts.join('. ')} isChecked={selectedPrivacy === value} onPress={press} />
      </View>
    </RowPress>
  );
}
