import { getEnv } from '../config/env';
import type { EventProperties } from '../utils/tracking/ports';
import { trackEvent } from '../utils/tracking/trackEvent';
import { useCommonController } from './session/commonController';

/** Tells the analytics service what a member does for medals. */
export function trackingReward(event: string, properties?: EventProperties) {
  const { email, username, fullname } = useCommonController.getState().myProfile;
  const isNamed = getEnv('ANALYTICS_REWARD_PROFILE') !== 'off';
  trackEvent({
    event,
    sendWithUserId: true,
    properties: { ...(isNamed && { email, username, full_name: fullname }), ...properties },
  });
}
