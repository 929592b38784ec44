import { type ComponentType, useEffect, useState } from 'react';

import { type ModalStore, useModalStore } from '../store/modalStore';

/** The first screen comes first. */
const delay = 1000;

const hasAny = ({ alert, toast, modal, bottomList, loadingModal, alertNewFeature }: ModalStore) =>
  alert.visible || loadingModal || Boolean(toast || modal || bottomList || alertNewFeature);

/** Fetches the code of the surfaces soon after the start, or as soon as one of them is raised. */
export function LaterSurfaces() {
  const isNeeded = useModalStore(hasAny);
  const [Surfaces, setSurfaces] = useState<ComponentType>();
  useEffect(() => {
    if (Surfaces) return;
    const load = () =>
      void import('./overlays/Surfaces').then(
        (loaded) => setSurfaces(() => loaded.Surfaces),
        () => undefined, // the next one that is raised tries again
      );
    const timer = setTimeout(load, isNeeded ? 0 : delay);
    return () => clearTimeout(timer);
  }, [Surfaces, isNeeded]);
  return Surfaces && <Surfaces />;
}
