import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { socialProviders } from '../../../platform/socialSignIn';
import { type SocialSignUp, useSignUpWithSocialStore } from '../../../store/session/signUpWithSocialStore';
import { Apple } from '../Apple';
import { Facebook } from '../Facebook';
import { Google } from '../Google';
import type { SocialButtonProps } from '../SocialButton';
import { SocialOutcome } from '../SocialOutcome';

interface LoginWithSocialProps extends Pick<SocialButtonProps, 'referralCode' | 'inviteEmailCode' | 'type'> {
  /** The newcomer's data is in `signUpWithSocialStore` now. */
  onSetData: () => void;
}

/** The other accounts that a member can sign in with, and what came of it. */
export function LoginWithSocial({ onSetData, ...referral }: LoginWithSocialProps) {
  const setScreen = (data: SocialSignUp) => {
    useSignUpWithSocialStore.getState().actions.setData(data);
    onSetData();
  };
  if (socialProviders.length === 0) return null;
  return (
    <View style={tw('gap-base')}>
      <View style={tw('flex-row justify-center gap-base')}>
        <Google {...referral} setScreen={setScreen} />
        <Facebook {...referral} setScreen={setScreen} />
        <Apple {...referral} setScreen={setScreen} />
      </View>
      <SocialOutcome />
    </View>
  );
}
