import type { ReactNode } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../../baseComponents/v4.5/Shadow/withCustomShadow';
import { tw } from '../../../baseComponents/v4.5/tw';

const RaisedHeader = withCustomShadow(HeaderV45);

/** A page that shows the groups of one community. */
export const TreeScreen = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
    <RaisedHeader
      hasShadow={false}
      disableInsetTop={false}
      useI18n
      headerTitle={{ title: { text: title } }}
    />
    {children}
    <KeyboardSpacer />
  </View>
);
