import { AlertModal } from '../baseComponents/AlertModal/AlertModal';
import { PortalHost } from '../baseComponents/layer/Portal';
import { ReactionPresence } from '../components/Reaction/ReactionPresence';
import { ForceUpdateView } from './overlays/ForceUpdateView';
import { Maintenance } from './overlays/Maintenance';
import { Toast } from './overlays/Toast';
import { VideoPlayerWebView } from './overlays/VideoPlayerWebView';

/** What may lie above every screen. Their levels decide which covers which, not their order here. */
export const Overlays = () => (
  <>
    <PortalHost />
    <AlertModal />
    <ReactionPresence />
    <Toast />
    <VideoPlayerWebView />
    <Maintenance />
    <ForceUpdateView />
  </>
);
