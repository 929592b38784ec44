import type { ReactNode } from 'react';
import { View } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import { StepFoot } from './StepFoot';

interface PasswordStepProps {
  title: TextKey;
  isReady: boolean;
  onNext: () => void;
  children: ReactNode;
}

/** Either step that asks for the password. */
export const PasswordStep = ({ title, isReady, onNext, children }: PasswordStepProps) => (
  <>
    <FormScroll contentContainerStyle={tw('px-extraLarge pb-small gap-extraLarge')}>
      <View style={tw('gap-tiny')}>
        <TextComponentV45.H3SemiBold useI18n role="heading">
          {title}
        </TextComponentV45.H3SemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          chain:des_create_pw
        </TextComponentV45.BodyMRegular>
      </View>
      {children}
    </FormScroll>
    <StepFoot>
      <ButtonV45.Primary
        size="large"
        useI18n
        testID="activate_wallet.next"
        disabled={!isReady}
        onPress={onNext}
      >
        common:btn_next
      </ButtonV45.Primary>
    </StepFoot>
  </>
);
