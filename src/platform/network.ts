import NetInfo from '@react-native-community/netinfo';

export interface NetworkState {
  isConnected: boolean;
  /** Nothing while the system still finds out, shortly after a change. */
  isInternetReachable: boolean | null;
}

export const network = {
  read: async (): Promise<NetworkState> => {
    const { isConnected, isInternetReachable } = await NetInfo.fetch();
    return { isConnected: isConnected ?? false, isInternetReachable };
  },
  /** Returns what ends the listening. */
  onChange: (listener: () => void) => NetInfo.addEventListener(() => listener()),
};
