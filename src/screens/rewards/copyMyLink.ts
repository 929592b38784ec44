import { getReferralLink, onCopy } from '../../store/referralLinks';
import { useCommonController } from '../../store/session/commonController';
import { trackingReward } from '../../store/trackingReward';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventCopiedPersonalRefLink } from '../../utils/tracking/eventValues';

/** Until the profile is there, the link would bring nobody in the member's name. */
export function copyMyLink() {
  if (useCommonController.getState().myProfile.referralCode) void onCopy(getReferralLink());
}

export function copyMyLinkForMission() {
  copyMyLink();
  trackingReward(TrackingEvent.ACHIEVEMENT_VIEWED, { source: TrackingEventCopiedPersonalRefLink.MISSION });
}
