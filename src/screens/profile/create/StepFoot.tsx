import { View } from 'react-native';

import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';

interface StepFootProps {
  label: TextKey;
  loading?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** The way on from one step of the form. */
export function StepFoot({ label, ...press }: StepFootProps) {
  const foot = useToastFoot();
  return (
    <View ref={foot} style={tw('px-large py-small')}>
      <ButtonV45.Primary size="large" useI18n testID="create_profile.continue" {...press}>
        {label}
      </ButtonV45.Primary>
    </View>
  );
}
