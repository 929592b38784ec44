import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { KeyboardRoom } from '../../platform/keyboard';

interface KeyboardSpacerProps {
  /** Stays free above the keyboard, and above the lower edge of phones that have no strip there. */
  extraHeight?: number;
  /** For places that keep clear of the phone's own strip already. */
  avoidInsetsBottom?: boolean;
  testID?: string;
}

/**
 * The last part of every screen with a field: as high as what covers the lower edge, the keyboard or the phone's own
 * strip. What stands above it stays in view.
 */
export function KeyboardSpacer({ extraHeight = 0, avoidInsetsBottom = false, testID }: KeyboardSpacerProps) {
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  return (
    <KeyboardRoom testID={testID} least={bottom} extra={extraHeight} off={avoidInsetsBottom ? bottom : 0} />
  );
}
