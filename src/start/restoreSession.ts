import { AppState } from 'react-native';

import { useAuthController } from '../store/session/authController';

/**
 * A push may start the app on a phone that nobody has unlocked since it was switched on. The session can't be
 * read then, and whoever opens the app later would find it signed out.
 */
export function untilSessionIsRestored() {
  const { restore } = useAuthController;
  return new Promise<void>((resolve) => {
    if (restore(AppState.currentState === 'active')) return resolve();
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      listener.remove();
      restore(true);
      resolve();
    });
  });
}
