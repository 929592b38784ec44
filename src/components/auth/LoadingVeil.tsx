import { View } from 'react-native';

import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

const veil = { backgroundColor: 'rgba(79, 36, 133, 0.4)' };

/** Lies over the forms while a session begins. */
export const LoadingVeil = ({ testID }: { testID?: string }) => (
  <FadeIn duration={500} style={[tw('absolute inset-0 z-3 items-center justify-center'), veil]}>
    <View testID={testID} style={tw('rounded-xl bg-colorBackgroundPrimary p-xLarge')}>
      <LoadingIndicator size="large" color={colorTokens.colorIconBrand} />
    </View>
  </FadeIn>
);
