import { useCommonController } from '../../store/session/commonController';
import { trackEvent } from '../../utils/tracking/trackEvent';

export function trackingOnboarding(event: string, properties?: Record<string, unknown>) {
  const { id, username } = useCommonController.getState().myProfile;
  trackEvent({ event, sendWithUserId: true, properties: { user_id: id, username, ...properties } });
}
