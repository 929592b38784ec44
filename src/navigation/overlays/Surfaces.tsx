import { AlertModal } from '../../baseComponents/AlertModal/AlertModal';
import { AlertNewFeatureModal } from './AlertNewFeatureModal';
import { BottomList } from './BottomList';
import { CommonModal } from './CommonModal';
import { InternetConnectionStatus } from './InternetConnectionStatus';
import { LoadingModal } from './LoadingModal';
import { SystemIssueModal } from './SystemIssueModal';
import { Toast } from './Toast';

/** What any feature may raise through a store. */
export const Surfaces = () => (
  <>
    <CommonModal />
    <BottomList />
    <AlertNewFeatureModal />
    <AlertModal />
    <SystemIssueModal />
    <LoadingModal />
    <Toast />
    <InternetConnectionStatus />
  </>
);
