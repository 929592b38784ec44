import type { SignInPanel } from '../../components/auth/panels';
import { LOGIN_IN_COMPONENT } from '../../config/authConstants';
import { useAuthController } from '../../store/session/authController';
import { useLoginWithOtp } from '../../store/session/loginWithOtpStore';

/** The panel that a refused sign-in goes on with. */
export function askedPanel(): SignInPanel | undefined {
  const { session, methods } = useLoginWithOtp.getState();
  if (session && methods.length > 0) return LOGIN_IN_COMPONENT.LOGIN_WITH_2FA;
  const { isDeleting } = useAuthController.getState().deletionAccountInfo;
  return isDeleting ? LOGIN_IN_COMPONENT.DELETION_ACCOUNT : undefined;
}

/** Tells each panel that is asked for from now on. Returns what ends that. */
export function onAskedPanel(listener: (panel: SignInPanel) => void) {
  let asked = askedPanel();
  const check = () => {
    const before = asked;
    asked = askedPanel();
    if (asked && asked !== before) listener(asked);
  };
  const stops = [useLoginWithOtp.subscribe(check), useAuthController.subscribe(check)];
  return () => stops.forEach((stop) => stop());
}
