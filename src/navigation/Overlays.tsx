import { PortalHost } from '../components/layer/Portal';
import { ForceUpdateView } from './overlays/ForceUpdateView';
import { Maintenance } from './overlays/Maintenance';

/** What may lie above every screen. Their levels decide which covers which, not their order here. */
export const Overlays = () => (
  <>
    <PortalHost />
    <Maintenance />
    <ForceUpdateView />
  </>
);
