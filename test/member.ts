import { apiPorts } from '../src/api/ports';
import { currentSession, useAuthController } from '../src/store/session/authController';

/** Signs one of the backend's accounts in, as the app does it. Resolves with the member's id; without an address, with none. */
export async function signInAs(email = 'ann@example.com') {
  apiPorts.session = currentSession;
  useAuthController.getState().reset();
  if (!email) return '';
  const refuse = (failure: unknown) => {
    throw new Error(`${email} could not sign in`, { cause: failure });
  };
  await useAuthController.getState().actions.signIn({ email, password: 'Welcome-1' }, refuse);
  return currentSession()!.userId;
}
