import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';

interface SectionTitleProps {
  title: TextKey;
  /** When it begins anew. */
  note?: string;
}

export const SectionTitle = ({ title, note }: SectionTitleProps) => (
  <View style={tw('flex-row flex-wrap items-center justify-between gap-x-small')}>
    <TextComponentV45.H5SemiBold role="heading" useI18n>
      {title}
    </TextComponentV45.H5SemiBold>
    {note && (
      <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle} className="grow text-right">
        {note}
      </TextComponentV45.BodySRegular>
    )}
  </View>
);
