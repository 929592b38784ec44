import { useState } from 'react';

import { openInAppBrowser } from '../../components/browser/openInAppBrowser';
import { POLICY_URL } from '../../config/externalLinks';

/** Whether the newcomer has agreed. Each form asks anew. */
export function usePrivacyCheckbox() {
  const [agreedPrivacy, setAgreedPrivacy] = useState(false);
  return {
    agreedPrivacy,
    onPressCheckbox: () => setAgreedPrivacy(!agreedPrivacy),
    onPressPrivacy: () => void openInAppBrowser(POLICY_URL),
  };
}
