import { useEffect, useState } from 'react';

import { lazyPart } from '../baseComponents/lazyPart';
import { type ModalStore, useModalStore } from '../store/modalStore';

/** The first screen comes first. */
const delay = 1000;

const Surfaces = lazyPart(async () => (await import('./overlays/Surfaces')).Surfaces);

const hasAny = ({ alert, toast, modal, bottomList, alertNewFeature }: ModalStore) =>
  alert.visible || Boolean(toast || modal || bottomList || alertNewFeature);

/** Fetches the code of the surfaces soon after the start, or as soon as one of them is raised. */
export function LaterSurfaces() {
  const isNeeded = useModalStore(hasAny);
  const [isDue, setDue] = useState(false);
  if (isNeeded && !isDue) setDue(true);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), delay);
    return () => clearTimeout(timer);
  }, []);
  return isDue && <Surfaces />;
}
