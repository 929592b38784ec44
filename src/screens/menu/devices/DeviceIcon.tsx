/*
 * Draws a round badge with a laptop for the platform "web", in any letter case, and a smartphone
 * for everything else, a missing platform included.
 */
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';

const ICON_SIZE = 20;
/**
 * With an icon of 20 in a circle of 48, 14 remain on each side.
 */
const ICON_CONTAINER_SIZE = 48;

export const DeviceIcon = ({ platform }: { platform?: string }) => (
  <View
    style={[
      tw('items-center justify-center rounded-pill bg-colorBackgroundSurface'),
      { width: ICON_CONTAINER_SIZE, height: ICON_CONTAINER_SIZE },
    ]}
  >
    <Icon
      icon={platform?.toLowerCase() === 'web' ? 'iconLaptopOutlined' : 'iconSmartphoneOutlined'}
      size={ICON_SIZE}
      tintColor={colorTokens.colorIconDefault}
    />
  </View>
);
