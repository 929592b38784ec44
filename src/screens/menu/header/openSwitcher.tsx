import { sameMember } from '../../../api/memberSession';
import { showSheet } from '../../../components/Content/showSheet';
import { currentScreen } from '../../../navigation/navigation';
import { useCommonController } from '../../../store/session/commonController';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { SwitchProfileModal } from './SwitchProfileModal';

/** Shows the account's profiles once they are loaded. A failure is told by whoever loads them. */
export async function openSwitcher() {
  if (useCommonController.getState().loadingListProfile) return;
  const [isSame, isInFront] = [sameMember(), currentScreen()];
  const hasProfiles = await useCommonController.getState().actions.getProfiles();
  if (!hasProfiles || !isSame() || !isInFront()) return;
  trackEvent({ event: TrackingEvent.PROFILE_SELECTION_NAVIGATED, sendWithUserId: true });
  showSheet(<SwitchProfileModal />);
}
