import { apiPorts } from '../api/ports';
import { network } from '../platform/network';
import { timeOut } from '../utils/timeOut';
import { createStore, type Get, resetStore, type Set } from './createStore';

const undeterminedDelay = 5000;
const noticeTime = 2000;

const initialState = {
  /** Whether the device is connected to a network, which need not lead anywhere. */
  isInternetReachable: true,
  isShowSystemIssue: false,
};

interface NetworkStore {
  isInternetReachable: boolean;
  isShowSystemIssue: boolean;
  actions: {
    checkIsInternetReachable: () => Promise<void>;
    showSystemIssueThenLogout: () => Promise<void>;
    /** With false it also calls off the sign-out that follows the notice. */
    setIsShowSystemIssue: (isShown: boolean) => void;
  };
  reset: () => void;
}

const networkStore = (set: Set<NetworkStore>, get: Get<NetworkStore>): NetworkStore => {
  const setIsShowSystemIssue = (isShown: boolean) =>
    set((state) => {
      state.isShowSystemIssue = isShown;
    }, 'setIsShowSystemIssue');
  return {
    ...initialState,
    actions: {
      checkIsInternetReachable: async () => {
        try {
          let reading = await network.read();
          if (reading.isInternetReachable === null) {
            await timeOut(undeterminedDelay);
            reading = await network.read();
          }
          set((state) => {
            state.isInternetReachable = reading.isConnected;
          }, 'checkIsInternetReachable');
        } catch {
          // the last reading holds
        }
      },
      showSystemIssueThenLogout: async () => {
        if (get().isShowSystemIssue) return;
        setIsShowSystemIssue(true);
        await timeOut(noticeTime);
        if (!get().isShowSystemIssue) return;
        setIsShowSystemIssue(false);
        apiPorts.signOut();
      },
      setIsShowSystemIssue,
    },
    reset: () => resetStore(initialState, set),
  };
};

export const useNetworkStore = createStore(networkStore);

export const networkSelector = {
  getIsInternetReachable: (state: NetworkStore) => state.isInternetReachable,
  getIsShowSystemIssue: (state: NetworkStore) => state.isShowSystemIssue,
};
