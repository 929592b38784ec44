import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { InputUserName } from './InputUserName';

/** For a username that can't be changed later. */
export const InputLastingUserName = (props: ComponentProps<typeof InputUserName>) => (
  <View style={tw('gap-tiny')}>
    <InputUserName {...props} />
    <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
      auth:text_warning_username
    </TextComponentV45.BodySRegular>
  </View>
);
