import { useState } from 'react';

import { POLICY_URL } from '../../config/externalLinks';
import { openInAppBrowser } from '../../components/browser/openInAppBrowser';

/** Whether the newcomer has agreed. Each form asks anew. */
export function usePrivacyCheckbox() {
  const [agreedPrivacy, setAgreedPrivacy] = useState(false);
  return {
    agreedPrivacy,
    onPressCheckbox: () => setAgreedPrivacy(!agreedPrivacy),
    onPressPrivacy: () => void openInAppBrowser(POLICY_URL),
  };
}
