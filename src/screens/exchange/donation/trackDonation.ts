import { useCommonController } from '../../../store/session/commonController';
import { trackEvent } from '../../../utils/tracking/trackEvent';

/** Tells how far a gift has come. */
export const trackDonation = (event: string, amount: string | undefined, to: string | undefined) =>
  trackEvent({
    event,
    sendWithUserId: true,
    properties: { username: useCommonController.getState().myProfile.username, support_amount: amount, to },
  });
