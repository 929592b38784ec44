import { useForm } from 'react-hook-form';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { ComRefBlock } from '../../../components/auth/ComRefBlock';
import type { AuthFields } from '../../../components/auth/formData';
import type { PanelProps, SignInPanel } from '../../../components/auth/panels';
import { FieldNameType } from '../../../config/authConstants';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { InputEmail } from '../InputEmail';
import { isReferredToPlace } from '../isReferredToPlace';
import { SignInForm } from './SignInForm';
import { useEmailSignIn } from './useEmailSignIn';

export function LoginWithEmail({ setScreen }: PanelProps<SignInPanel>) {
  const form = useForm<AuthFields>({ defaultValues: { email: '', password: '' } });
  const { referralInfo, referralCode, type } = useAuthenWithReferralStore();
  const signIn = useEmailSignIn({
    form,
    emailField: FieldNameType.EMAIL,
    referral: { code: referralCode, type },
    setScreen,
  });
  const hasPlace = isReferredToPlace(type) && Boolean(referralInfo?.group?.id);
  const place = hasPlace && (
    <>
      <TextComponentV45.BodyMRegular useI18n className="text-center">
        auth:text_sign_up_for_talvimo_description
      </TextComponentV45.BodyMRegular>
      <ComRefBlock comInfo={referralInfo} />
    </>
  );
  return (
    <SignInForm form={form} signIn={signIn} place={place} setScreen={setScreen}>
      <InputEmail
        useFormData={form}
        testID="sign_in.input_email"
        returnKeyType="next"
        submitBehavior="submit"
        editable={!signIn.loading}
        formError={signIn.error}
        onChange={() => signIn.clearFieldError(FieldNameType.EMAIL)}
        onSubmit={() => (signIn.hasPassword ? signIn.onSignIn() : form.setFocus(FieldNameType.PASSWORD))}
      />
    </SignInForm>
  );
}
