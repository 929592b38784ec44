import type { ReactNode } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { tw } from '../../../baseComponents/v4.5/tw';

/** The way on, which stays in sight above the keyboard. */
export const StepFoot = ({ children }: { children: ReactNode }) => (
  <>
    <View ref={useToastFoot()} style={tw('px-extraLarge py-large gap-large')}>
      {children}
    </View>
    <KeyboardSpacer />
  </>
);
