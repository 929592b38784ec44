import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { useAuthController } from '../../store/session/authController';

/** What came of signing in with another provider's account, where it went no further. */
export function SocialOutcome() {
  const error = useAuthController((state) => state.socialError);
  const warning = useAuthController((state) => state.socialWarning);
  return (
    <>
      {Boolean(error) && <HelperText type="error" variant="filler" useI18n text={error} />}
      {Boolean(warning) && <HelperText type="warning" variant="filler" useI18n text={warning} />}
    </>
  );
}
