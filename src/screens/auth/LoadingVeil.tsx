import { View } from 'react-native';

import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

const veil = { backgroundColor: 'rgba(79, 36, 133, 0.4)' };
/** As large as the mark that covers the app next. */
const disc = { width: 62, height: 62 };

/** Lies over the forms while a session begins. */
export const LoadingVeil = ({ testID }: { testID?: string }) => (
  <FadeIn duration={500} style={[tw('absolute inset-0 z-3 items-center justify-center'), veil]}>
    <View
      testID={testID}
      style={[tw('items-center justify-center rounded-full bg-colorBackgroundPrimary'), disc]}
    >
      <LoadingIndicator size="large" color={colorTokens.colorIconBrand} />
    </View>
  </FadeIn>
);
