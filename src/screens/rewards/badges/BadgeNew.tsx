import { type StyleProp, View, type ViewStyle } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';

/** The member has not looked at it yet. */
export const BadgeNew = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View testID="badge_new" style={[tw('rounded-pill bg-purple-50 px-tiny'), style]}>
    <TextComponentV45
      variant="bodySSemiBold"
      useI18n
      color={colorTokens.colorTextOnColorStatis}
      style={{ fontSize: 10, lineHeight: 15 }}
    >
      common:text_new
    </TextComponentV45>
  </View>
);
