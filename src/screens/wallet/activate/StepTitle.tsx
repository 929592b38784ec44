import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';

/** Begins both steps that ask for the password. */
export const StepTitle = ({ title }: { title: TextKey }) => (
  <View style={tw('gap-tiny')}>
    <TextComponentV45.H3SemiBold useI18n role="heading">
      {title}
    </TextComponentV45.H3SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
      chain:des_create_pw
    </TextComponentV45.BodyMRegular>
  </View>
);
