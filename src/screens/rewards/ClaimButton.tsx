import { View } from 'react-native';

import { boxedTextScale } from '../../baseComponents/typography';
import {
  ButtonComponentV45,
  type ButtonComponentV45Props,
} from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { ButtonWrapperV45 } from '../../baseComponents/v4.5/Button/ButtonWrapperV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

interface ClaimButtonProps extends Omit<ButtonComponentV45Props, 'children'> {
  /** For the boxes of the week's track. */
  isSmall?: boolean;
}

/** Takes the points of a mission that is completed. */
export const ClaimButton = ({ isSmall, disabled, ...rest }: ClaimButtonProps) =>
  isSmall ? (
    <ButtonWrapperV45 {...rest} disabled={disabled} hitSlop={{ top: 30, bottom: 16, left: 6, right: 6 }}>
      <View style={tw('rounded-sm px-tiny', disabled ? 'bg-gray-30' : 'bg-orange-50')}>
        <TextComponentV45.BodySMedium
          useI18n
          maxFontSizeMultiplier={boxedTextScale}
          color={disabled ? colorTokens.colorTextBodyPrimary : colorTokens.colorTextOnColorStatis}
        >
          user:reward:text_claim
        </TextComponentV45.BodySMedium>
      </View>
    </ButtonWrapperV45>
  ) : (
    <ButtonComponentV45
      {...rest}
      useI18n
      isEffect
      disabled={disabled}
      classNameContent={disabled ? undefined : 'bg-orange-50'}
    >
      user:reward:text_claim
    </ButtonComponentV45>
  );
