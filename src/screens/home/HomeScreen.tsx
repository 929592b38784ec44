import { useEffect } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useAuthController } from '../../store/session/authController';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { useCommonController } from '../../store/session/commonController';
import { useHeldLink } from './useHeldLink';

export function HomeScreen() {
  const userId = useUserIdAuth();
  const fullname = useCommonController((state) => state.myProfile.fullname);
  useHeldLink();
  useEffect(() => {
    if (userId) void useCommonController.getState().actions.getMyProfile({ userId });
  }, [userId]);
  return (
    <View style={tw('flex-1 items-center justify-center gap-large bg-colorBackgroundPrimary')}>
      <TextComponentV45.H2SemiBold role="heading">{fullname}</TextComponentV45.H2SemiBold>
      <ButtonV45.Secondary useI18n onPress={() => void useAuthController.getState().actions.signOut()}>
        auth:text_sign_out
      </ButtonV45.Secondary>
    </View>
  );
}
