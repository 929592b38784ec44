import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

interface HelperErrorProps {
  isError?: boolean;
  /** Already in the member's language. */
  message: string;
}

/** The error of a part of a page, below it. */
export const HelperError = ({ isError = false, message }: HelperErrorProps) =>
  isError && (
    <View role="alert" style={tw('flex-row items-center gap-tiny')}>
      <Icon
        testID="text_input.error_icon"
        icon="CircleExclamation"
        size={14}
        tintColor={colorTokens.colorIconDestructive}
      />
      <TextComponentV45.BodySRegular color={colorTokens.colorTextBodyDestructive} className="shrink">
        {message}
      </TextComponentV45.BodySRegular>
    </View>
  );
