import { type StyleProp, View, type ViewStyle } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, mix, tw } from '../../baseComponents/v4.5/tw';

/** The tag of an account that was deactivated. */
export const DeactivatedView = ({
  style,
  className,
}: {
  style?: StyleProp<ViewStyle>;
  className?: Classes;
}) => (
  <View
    testID="deactivated_view"
    style={
      [
        tw('self-center rounded-pill bg-colorBackgroundPlaceholder px-small'),
        mix(className, style),
      ] as StyleProp<ViewStyle>
    }
  >
    <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextButtonLabelSecondary}>
      common:text_deactivated
    </TextComponentV45.BodySMedium>
  </View>
);
