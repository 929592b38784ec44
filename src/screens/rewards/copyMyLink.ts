import { getReferralLink, onCopy } from '../../store/referralLinks';
import { useCommonController } from '../../store/session/commonController';
import { trackingReward } from '../../store/trackingReward';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventCopiedPersonalRefLink } from '../../utils/tracking/eventValues';

/** Until the profile is there, the link would bring nobody in the member's name. Says whether it was copied. */
export function copyMyLink() {
  const isThere = Boolean(useCommonController.getState().myProfile.referralCode);
  if (isThere) void onCopy(getReferralLink());
  return isThere;
}

export function copyMyLinkForMission() {
  if (!copyMyLink()) return;
  trackingReward(TrackingEvent.ACHIEVEMENT_VIEWED, { source: TrackingEventCopiedPersonalRefLink.MISSION });
}
