import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { RadioButton } from '../../baseComponents/v4.5/Selection/RadioButton';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { GroupPrivacyType } from '../../config/groupPrivacy';

interface PrivacyItemProps {
  value: GroupPrivacyType;
  icon: string;
  /** A key of the texts, or a text. */
  title: string;
  subtitle?: string;
  selectedPrivacy?: string;
  onPress: (value: GroupPrivacyType) => void;
}

/** One of the answers to who may find and join a group. */
export const PrivacyItem = ({ value, icon, title, subtitle, selectedPrivacy, onPress }: PrivacyItemProps) => (
  <ButtonV45
    role="radio"
    aria-checked={selectedPrivacy === value}
    onPress={() => onPress(value)}
    className="flex-row items-center gap-base py-small"
  >
    <View style={tw('size-big items-center justify-center rounded-base bg-colorBackgroundSurface')}>
      <Icon icon={icon} size={20} tintColor={colorTokens.colorIconDefault} />
    </View>
    <View style={tw('flex-1')}>
      <TextComponentV45.BodyMSemiBold useI18n>{title}</TextComponentV45.BodyMSemiBold>
      {Boolean(subtitle) && (
        <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
          {subtitle}
        </TextComponentV45.BodySRegular>
      )}
    </View>
    <View pointerEvents="none" aria-hidden>
      <RadioButton isChecked={selectedPrivacy === value} />
    </View>
  </ButtonV45>
);
