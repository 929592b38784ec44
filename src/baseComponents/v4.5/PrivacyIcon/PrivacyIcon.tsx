import { View } from 'react-native';

import { GroupPrivacyDetail, type GroupPrivacyType } from '../../../config/groupPrivacy';
import { own } from '../../../utils/own';
import { Icon } from '../../Icon/Icon';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

/** Points. */
export const privacyIconSize = {
  TINY: 6,
  X_SMALL: 8,
  SMALL: 12,
  MEDIUM: 16,
  LARGE: 20,
  X_LARGE: 24,
} as const;

interface PrivacyIconProps {
  privacy?: GroupPrivacyType;
  size?: number;
  tintColor?: string;
}

/** Says on a picture who may find and join the group. */
export const PrivacyIcon = ({
  privacy = 'OPEN',
  size = privacyIconSize.TINY,
  tintColor = colorTokens.colorIconBrand,
}: PrivacyIconProps) => (
  <View style={[{ padding: 2 }, tw('self-start rounded-pill bg-white')]}>
    <Icon icon={own(GroupPrivacyDetail, privacy)?.icon} size={size} tintColor={tintColor} />
  </View>
);
