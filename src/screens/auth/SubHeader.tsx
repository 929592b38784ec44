import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useBackPress } from '../../components/auth/useBackPress';
import { type TextKey, useT } from '../../locales/i18n';

interface SubHeaderProps {
  title: TextKey;
  description?: TextKey;
  hideDescription?: boolean;
  onBack?: () => void;
}

/** What a panel is for, and the way back to the one before. */
export function SubHeader({ title, description, hideDescription = false, onBack }: SubHeaderProps) {
  const t = useT();
  useBackPress(onBack);
  return (
    <View style={tw('gap-tiny')}>
      {/* As much room on both sides keeps the title in the middle. */}
      <View style={[tw('justify-center'), onBack && tw('px-big2 min-h-8')]}>
        <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
          {title}
        </TextComponentV45.H3SemiBold>
        {onBack && (
          <ButtonV45
            aria-label={t('common:btn_go_back')}
            hitSlop={10}
            onPress={onBack}
            className="absolute left-0 top-0 rounded-base bg-colorButtonBrandTertiary p-xSmall"
          >
            <Icon icon="iconChevronLeft" size={20} tintColor={colorTokens.colorIconDefault} />
          </ButtonV45>
        )}
      </View>
      {description && !hideDescription && (
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
          {description}
        </TextComponentV45.BodyMRegular>
      )}
    </View>
  );
}
