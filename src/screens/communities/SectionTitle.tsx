import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';

interface SectionTitleProps {
  /** A key of the texts. */
  children: string;
  count?: number;
  /** At the end of the row. */
  action?: ReactNode;
}

/** The head of a part of a list. */
export const SectionTitle = ({ children, count, action }: SectionTitleProps) => (
  <View
    style={[
      { minHeight: 44 },
      tw('flex-row items-center justify-between px-large bg-colorBackgroundPrimary'),
    ]}
  >
    <View style={tw('flex-row shrink')}>
      <TextComponentV45 variant="h5SemiBold" useI18n role="heading">
        {children}
      </TextComponentV45>
      {count !== undefined && <TextComponentV45 variant="h5SemiBold">{` (${count})`}</TextComponentV45>}
    </View>
    {action && <View>{action}</View>}
  </View>
);
