import { View } from 'react-native';

import changed from '../../../../assets/images/auth/password_changed.png';
import { Image } from '../../../baseComponents/Image/Image';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { goToSignIn } from './goToSignIn';

export const CompleteForgotPassword = () => (
  <View testID="forgot_password.complete_view" style={tw('flex-1 justify-center p-large gap-large')}>
    <Image source={changed} className="self-center" style={{ width: 160, height: 160 }} />
    <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
      auth:forgot_password:password_changed
    </TextComponentV45.H3SemiBold>
    <ButtonV45.Primary size="large" useI18n testID="forgot_password.button_complete" onPress={goToSignIn}>
      auth:text_log_in
    </ButtonV45.Primary>
  </View>
);
