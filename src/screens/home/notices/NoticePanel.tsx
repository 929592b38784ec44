import { View } from 'react-native';

import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ViewSpacing } from '../../../baseComponents/ViewSpacing';
import { useT } from '../../../locales/i18n';

interface NoticePanelProps {
  title: string;
  description: string;
  buttonText?: string;
  onButtonPress?: () => void;
  onClose: () => void;
}

/** Tells the member something above the feed. All texts are keys. */
export function NoticePanel({ title, description, buttonText, onButtonPress, onClose }: NoticePanelProps) {
  const t = useT();
  return (
    <>
      <ViewSpacing height={16} />
      <View style={tw('flex-row items-center gap-base px-large py-base bg-colorBackgroundPrimary')}>
        <View style={tw('flex-1')}>
          <TextComponentV45 variant="bodyMMedium" useI18n>
            {title}
          </TextComponentV45>
          <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextSubtitle}>
            {description}
          </TextComponentV45>
        </View>
        {buttonText && onButtonPress && (
          <ButtonComponentV45 useI18n onPress={onButtonPress}>
            {buttonText}
          </ButtonComponentV45>
        )}
        <IconButtonComponent.Tertiary
          type="subtle"
          icon="iconClose"
          iconSize={16}
          aria-label={t('common:btn_close')}
          onPress={onClose}
        />
      </View>
    </>
  );
}
