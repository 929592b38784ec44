import { authApi } from '../../../api/authApi';
import type { DeviceRecord } from '../../../api/authTypes';
import { AppConfig } from '../../../config/appConfig';
import { rootNavigation, screenCloser } from '../../../navigation/navigation';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { emptyRecords, mergeItems, type RecordList } from '../../../store/groups/recordList';
import { ofMember } from '../../../store/ofMember';
import { pagedList } from '../../../store/pagedList';
import { useAuthController } from '../../../store/session/authController';
import { showFailure } from '../../../store/showFailure';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { cursorPage } from './cursorPage';

/** The refusals for a device that was logged out before: the answer was lost, or another device was faster. */
const ended = ['auth.device.not_found', 'auth.session.not_found'];

const initialState = emptyRecords<DeviceRecord>();

interface DeviceStore extends RecordList<DeviceRecord> {
  actions: {
    getMyDevice: (isRefresh?: boolean) => Promise<void>;
    /** Ends all logins of one device. */
    forceLogoutDevice: (device: { deviceId: string; isCurrentDevice: boolean }) => Promise<void>;
    /** Ends one login. */
    forceLogoutSession: (session: { refreshTokenId: string; isCurrentSession: boolean }) => Promise<void>;
  };
  reset: () => void;
}

const deviceStore = (set: Set<DeviceStore>, get: Get<DeviceStore>): DeviceStore => {
  const put = putInto(set);
  const pages = pagedList();
  const reload = () => void get().actions.getMyDevice(true);
  /** Resolves with whether others are left to be shown: this device is signed out with its own login. */
  const logOut = async (
    ask: () => ReturnType<typeof authApi.forceLogoutDevice>,
    event: string,
    isOwn: boolean,
  ) => {
    const isDone = await carryOut({ ask, settled: ended, isQuiet: true });
    if (!isDone) return false;
    trackEvent({ event, sendWithUserId: true });
    if (isOwn) void useAuthController.getState().actions.signOut();
    else reload();
    return !isOwn;
  };
  return {
    ...initialState,
    actions: {
      getMyDevice: (isRefresh) =>
        pages.load({
          isRefresh,
          read: get,
          write: (changes, step) => put(changes, `getMyDevice ${step}`),
          ask: async ({ after }) =>
            cursorPage(
              await authApi.getMyDevice({ limit: AppConfig.recordsPerPage, after: after ?? undefined }),
            ),
          keep: (list, isFirst) => put({ items: mergeItems(get().items, list, isFirst) }, 'keepDevices'),
          onFail: showFailure,
        }),
      forceLogoutDevice: async ({ deviceId, isCurrentDevice }) => {
        const ask = () => authApi.forceLogoutDevice(deviceId);
        await logOut(ask, TrackingEvent.DEVICE_LOGGED_OUT, isCurrentDevice);
      },
      forceLogoutSession: async ({ refreshTokenId, isCurrentSession }) => {
        const finish = screenCloser();
        const ask = () => authApi.forceLogoutSession(refreshTokenId);
        const areOthersLeft = await logOut(ask, TrackingEvent.SESSION_LOGGED_OUT, isCurrentSession);
        if (areOthersLeft) finish(() => rootNavigation.navigate('device-management'));
      },
    },
    reset: () => {
      pages.drop(); // an answer that comes later would fill it again
      resetStore(initialState, set);
    },
  };
};

/** The devices on which the account is signed in. */
export const useDeviceManagement = ofMember('useDeviceManagement', createStore(deviceStore));
