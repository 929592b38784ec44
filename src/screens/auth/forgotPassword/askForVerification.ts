import { forgotPasswordStages } from '../../../config/authConstants';
import { useAuthController } from '../../../store/session/authController';
import { useForgotPassword } from './forgotPasswordStore';

/** An address has to be confirmed before its account can get a new password. */
export function askForVerification(email = '') {
  useAuthController.getState().actions.setSignInInfo({ email, password: '' });
  useForgotPassword.getState().actions.setScreenCurrentStage(forgotPasswordStages.VERIFY_YOUR_EMAIL);
}
