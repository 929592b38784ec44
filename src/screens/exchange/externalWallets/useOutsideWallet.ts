import { useEffect, useState, useSyncExternalStore } from 'react';

import { captureExceptionWithSentry } from '../../../platform/crashReporting';
import type { OutsideWallet } from '../../../platform/outsideWalletTypes';
import { getOutsideWallet } from './outsideWallet';

const hearNothing = () => () => {};

/** How the app stands with the outside wallet. Until its kit is there, nothing is known. */
export function useOutsideWallet() {
  const [wallet, setWallet] = useState<OutsideWallet>();
  useEffect(() => {
    let isGone = false;
    getOutsideWallet().then((opened) => {
      if (!isGone) setWallet(opened);
    }, captureExceptionWithSentry);
    return () => {
      isGone = true;
    };
  }, []);
  const listen = wallet?.onChange ?? hearNothing;
  return {
    isReady: Boolean(wallet),
    account: useSyncExternalStore(listen, () => wallet?.read().account),
    connectionStatus: useSyncExternalStore(listen, () => wallet?.read().connectionStatus),
  };
}
