import { PortalHost } from '../baseComponents/layer/Portal';
import { ReactionPresence } from '../components/Reaction/ReactionPresence';
import { LaterSurfaces } from './LaterSurfaces';
import { ForceUpdateView } from './overlays/ForceUpdateView';
import { Maintenance } from './overlays/Maintenance';
import { VideoPlayerWebView } from './overlays/VideoPlayerWebView';
import { Recovery } from './Recovery';

const overlays = {
  PortalHost,
  ReactionPresence,
  LaterSurfaces,
  VideoPlayerWebView,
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
