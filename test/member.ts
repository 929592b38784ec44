import { apiPorts } from '../src/api/ports';
import { currentSession, useAuthController } from '../src/store/session/authController';

/** Signs one of the backend's accounts in, as the app does it. Resolves with the member's id. */
export async function signInAs(email = 'ann@example.com') {
  apiPorts.session = currentSession;
  const refuse = (failure: unknown) => {
    throw new Error(`${email} could not sign in`, { cause: failure });
  };
  await useAuthController.getState().actions.signIn({ email, password: 'Welcome-1' }, refuse);
  return currentSession()!.userId;
}
