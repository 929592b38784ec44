import type { ReactNode } from 'react';
import { View } from 'react-native';

import { DividerV45 } from '../../baseComponents/v4.5/List/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';

/** A card of choices, one of which holds. */
export function MenuSection({ title, children }: { title: TextKey; children: ReactNode }) {
  const t = useT();
  return (
    <View role="radiogroup" aria-label={t(title)} style={tw('rounded-lg bg-colorBackgroundPrimary')}>
      <TextComponentV45
        variant="bodySSemiBold"
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="px-large py-small"
      >
        {title}
      </TextComponentV45>
      <DividerV45 className="mx-large" />
      {children}
    </View>
  );
}
