import { PortalHost } from '../baseComponents/layer/Portal';
import { LaterSurfaces } from './LaterSurfaces';
import { ForceUpdateView } from './overlays/ForceUpdateView';
import { LoadingModal } from './overlays/LoadingModal';
import { Maintenance } from './overlays/Maintenance';
import { Recovery } from './Recovery';

const overlays = {
  PortalHost,
  LaterSurfaces,
  LoadingModal, // no sign-in may end before it is there
  Maintenance,
  ForceUpdateView,
};

/** All layers that may lie above every screen. Their levels decide which covers which, not their order here. */
export const Overlays = () =>
  Object.entries(overlays).map(([name, Overlay]) => (
    <Recovery key={name}>
      <Overlay />
    </Recovery>
  ));
