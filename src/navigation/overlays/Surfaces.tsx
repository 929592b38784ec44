import { AlertModal } from '../../baseComponents/AlertModal/AlertModal';
import { ReactionDetailBottomSheet } from '../../components/Reaction/ReactionDetailBottomSheet';
import { AlertNewFeatureModal } from './AlertNewFeatureModal';
import { BottomList } from './BottomList';
import { CommonModal } from './CommonModal';
import { InternetConnectionStatus } from './InternetConnectionStatus';
import { JoinLayers } from './JoinLayers';
import { LoadingModal } from './LoadingModal';
import { SystemIssueModal } from './SystemIssueModal';
import { Toast } from './Toast';

/** What any feature may raise through a store. */
export const Surfaces = () => (
  <>
    <JoinLayers />
    <CommonModal />
    <BottomList />
    <ReactionDetailBottomSheet />
    <AlertNewFeatureModal />
    <AlertModal />
    <SystemIssueModal />
    <LoadingModal />
    <Toast />
    <InternetConnectionStatus />
  </>
);
