import { useDeviceManagement } from '../../src/screens/menu/devices/deviceStore';
import { switchProfile } from '../../src/store/session/actions/switchProfile';
import { currentSession } from '../../src/store/session/authController';
import type { Action } from './action';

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
