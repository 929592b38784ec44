import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has VoiceOver say what has appeared. Android and browsers hear of it by `aria-live`, which iPhones don't know. */
export function useAnnounced(text: string | undefined) {
  useEffect(() => {
    if (text && Platform.OS === 'ios') {
      AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
    }
  }, [text]);
}
