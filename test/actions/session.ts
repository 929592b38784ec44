import { TOTP } from 'otpauth';

import { useDeviceManagement } from '../../src/screens/menu/devices/deviceStore';
import { use2FA } from '../../src/screens/menu/twoFactor/twoFactorStore';
import { switchProfile } from '../../src/store/session/actions/switchProfile';
import { currentSession } from '../../src/store/session/authController';
import type { Action } from './action';

/** For an authenticator app. */
async function newSecret() {
  const { get2FAConfig, init2FAApp } = use2FA.getState().actions;
  await get2FAConfig();
  await init2FAApp();
  return use2FA.getState().secret;
}
const codeOf = (secret: string) => new TOTP({ secret }).generate();

export const sessionActions: Record<string, Action> = {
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
