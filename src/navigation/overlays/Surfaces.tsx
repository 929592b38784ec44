import { AlertModal } from '../../baseComponents/AlertModal/AlertModal';
import { ReactionBottomSheet } from '../../components/Reaction/ReactionBottomSheet';
import { ReactionDetailBottomSheet } from '../../components/Reaction/ReactionDetailBottomSheet';
import { ReactionPresence } from '../../components/Reaction/ReactionPresence';
import { Recovery } from '../Recovery';
import { AlertNewFeatureModal } from './AlertNewFeatureModal';
import { BottomList } from './BottomList';
import { CommonModal } from './CommonModal';
import { InternetConnectionStatus } from './InternetConnectionStatus';
import { JoinLayers } from './JoinLayers';
import { SystemIssueModal } from './SystemIssueModal';
import { Toast } from './Toast';
import { VideoPlayerWebView } from './VideoPlayerWebView';

const surfaces = {
  ReactionPresence,
  VideoPlayerWebView,
  JoinLayers,
  CommonModal,
  BottomList,
  ReactionDetailBottomSheet,
  ReactionBottomSheet,
  AlertNewFeatureModal,
  AlertModal,
  SystemIssueModal,
  Toast,
  InternetConnectionStatus,
};

/** The surfaces that any feature may raise through a store. */
export const Surfaces = () =>
  Object.entries(surfaces).map(([name, Surface]) => (
    <Recovery key={name} again={Surface === AlertModal}>
      <Surface />
    </Recovery>
  ));
