import type { ReactNode } from 'react';
import { View } from 'react-native';

import { shadowStyle } from '../../baseComponents/shadow';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';

/** The raised surface of one content. */
export function Card({ children, testID }: { children: ReactNode; testID?: string }) {
  const { elevations } = useTheme();
  return (
    <View testID={testID} style={[tw('bg-colorBackgroundPrimary'), shadowStyle(elevations.e2)]}>
      {children}
    </View>
  );
}
