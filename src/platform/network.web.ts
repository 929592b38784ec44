const isOnline = () => globalThis.navigator?.onLine ?? true;

export const network = {
  read: () => Promise.resolve({ isConnected: isOnline(), isInternetReachable: isOnline() as boolean | null }),
  onChange: (listener: () => void) => {
    const changes = ['online', 'offline'] as const;
    for (const change of changes) globalThis.addEventListener?.(change, listener);
    return () => {
      for (const change of changes) globalThis.removeEventListener?.(change, listener);
    };
  },
};
