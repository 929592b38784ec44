import { TOTP } from 'otpauth';

import { useVerifyEmailController } from '../../src/screens/auth/verifyEmailController';
import { useDeviceManagement } from '../../src/screens/menu/devices/deviceStore';
import { use2FA } from '../../src/screens/menu/twoFactor/twoFactorStore';
import { useAccountDeletionStore } from '../../src/store/session/accountDeletionStore';
import { payloadOf } from '../../src/store/session/actions/sessionTypes';
import { switchProfile } from '../../src/store/session/actions/switchProfile';
import { currentSession, useAuthController } from '../../src/store/session/authController';
import type { Action } from './action';

/** For an authenticator app. */
async function newSecret() {
  const { get2FAConfig, init2FAApp } = use2FA.getState().actions;
  await get2FAConfig();
  await init2FAApp();
  return use2FA.getState().secret;
}
const codeOf = (secret: string) => new TOTP({ secret }).generate();

const password = 'Welcome-1';
const account = () => useAuthController.getState();
const isIn = () => Boolean(currentSession());

/** What leads into the app, or out of it. */
const doors: Record<string, Action> = {
  'sign in': {
    route: 'POST /v1/auth/public/login',
    as: '',
    leadsOn: true,
    begin: () => ({
      press: () => account().actions.signIn({ email: 'ann@example.com', password }, () => {}),
      isShown: isIn,
    }),
  },
  'sign in with Google': {
    route: 'POST /v1/auth/public/social-login',
    as: '',
    leadsOn: true,
    begin: () => {
      const socialLogin = { provider: 'Google', token: 'ivy@example.com', application: 'QAV_GROUP' } as const;
      return { press: () => account().actions.loginWithSocial({ socialLogin }), isShown: isIn };
    },
  },
  'confirm an address': {
    route: 'POST /v1/auth/public/confirm-email',
    as: '',
    leadsOn: true,
    begin: async ({ state }) => {
      const ella = [...state.accounts.values()].find(({ email }) => email === 'ella@example.com')!;
      const { username } = state.members.get(ella.profiles[0]!)!;
      state.confirmations.set(ella.id, { code: 'code', expiresAt: state.now() + 60_000 });
      const link = () => useVerifyEmailController.getState();
      return {
        press: () => link().loadingConfirmSiginUp && link().actions.confirmSignUp(username, 'code'),
        isShown: () => !link().loadingConfirmSiginUp && !link().linkIsExpired,
      };
    },
  },
  'keep an account that was to be deleted': {
    route: 'PUT /v1/user/me/deletion-schedule/cancel',
    as: '',
    leadsOn: true,
    begin: async () => {
      await account().actions.signIn({ email: 'daniel@example.com', password }, () => {});
      const payload = payloadOf(account().deletionAccountInfo.authData as never);
      const { cancelAccountDeletion } = useAccountDeletionStore.getState().actions;
      return { press: () => cancelAccountDeletion(payload), isShown: isIn };
    },
  },
  'sign out': {
    route: 'POST /v1/auth/public/logout',
    leadsOn: true,
    begin: () => ({ press: () => isIn() && account().actions.signOut(), isShown: () => !isIn() }),
  },
};

export const sessionActions: Record<string, Action> = {
  ...doors,
  'log out a device': {
    route: 'PUT /v1/auth/device/:id/force-logout',
    as: 'lan@example.com',
    begin: async () => {
      const { getMyDevice, forceLogoutDevice } = useDeviceManagement.getState().actions;
      await getMyDevice(true);
      const deviceId = useDeviceManagement.getState().ids[1]!;
      return {
        press: () => forceLogoutDevice({ deviceId, isCurrentDevice: false }),
        isShown: () => !useDeviceManagement.getState().ids.includes(deviceId),
      };
    },
  },
  'end one login': {
    route: 'PUT /v1/auth/device/session/:id/force-logout',
    as: 'lan@example.com',
    begin: async () => {
      const { getMyDevice, forceLogoutSession } = useDeviceManagement.getState().actions;
      await getMyDevice(true);
      const logins = () =>
        useDeviceManagement
          .getState()
          .ids.flatMap((id) => useDeviceManagement.getState().items[id]!.sessions ?? []);
      const { refreshTokenId } = logins().at(-1)!;
      return {
        press: () => forceLogoutSession({ refreshTokenId, isCurrentSession: false }),
        isShown: () => !logins().some((one) => one.refreshTokenId === refreshTokenId),
      };
    },
  },
  'protect the account with an app': {
    route: 'POST /v1/auth/two-factor/dedicated-app',
    begin: async () => {
      const secret = await newSecret();
      return {
        press: () => use2FA.getState().actions.enable2FAApp(codeOf(secret), secret),
        isShown: () => use2FA.getState().settings.DEDICATED_APP === true,
      };
    },
  },
  'protect the account with no app any more': {
    route: 'DELETE /v1/auth/two-factor/dedicated-app',
    begin: async () => {
      const secret = await newSecret();
      const { enable2FAApp, disable2FAApp } = use2FA.getState().actions;
      await enable2FAApp(codeOf(secret), secret);
      return {
        press: () => disable2FAApp(codeOf(secret)),
        isShown: () => !use2FA.getState().settings.DEDICATED_APP,
      };
    },
  },
  'switch to another profile': {
    route: 'POST /v1/auth/profiles/switch',
    as: 'grace@example.com',
    leadsOn: true,
    begin: ({ state }, userId) => {
      const { accountId } = state.members.get(userId)!;
      const profileId = state.accounts.get(accountId)!.profiles.find((id) => id !== userId)!;
      return {
        press: () => switchProfile({ profileId }),
        isShown: () => currentSession()?.userId === profileId,
      };
    },
  },
};
