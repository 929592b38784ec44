import { PortalHost } from '../baseComponents/layer/Portal';
import { LaterSurfaces } from './LaterSurfaces';
import { ForceUpdateView } from './overlays/ForceUpdateView';
import { Maintenance } from './overlays/Maintenance';
import { Recovery } from './Recovery';

const overlays = {
  PortalHost,
  LaterSurfaces,
  Maintenance,
  ForceUpdateView,
};

/** What may lie above every screen. Their levels decide which covers which, not their order here. */
export const Overlays = () =>
  Object.entries(overlays).map(([name, Overlay]) => (
    <Recovery key={name}>
      <Overlay />
    </Recovery>
  ));
