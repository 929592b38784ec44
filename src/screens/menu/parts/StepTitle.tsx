import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';

/** Over a later step in a sheet, with the way to the one before. */
export function StepTitle({ title, onBack }: { title: TextKey; onBack: () => void }) {
  const t = useT();
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <IconButtonComponent.Tertiary
        type="subtle"
        icon="iconNavigation"
        testID="step.back"
        aria-label={t('common:btn_go_back')}
        onPress={onBack}
      />
      <TextComponentV45.H5SemiBold role="heading" className="flex-1">
        {t(title)}
      </TextComponentV45.H5SemiBold>
    </View>
  );
}
