import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';

interface EkycPageProps {
  title: TextKey;
  description: TextKey;
  /** Stays at the lower edge. */
  footer: ReactNode;
  picture?: ReactNode;
  children: ReactNode;
}

/** The frame of all steps: a title in the middle, and what leads on at the lower edge. */
export function EkycPage({ title, description, footer, picture, children }: EkycPageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={tw('flex-1')}>
      <ScrollView contentContainerStyle={tw('pb-large gap-large')}>
        {picture}
        <View style={tw('px-large pt-large gap-tiny')}>
          <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
            {title}
          </TextComponentV45.H3SemiBold>
          <TextComponentV45.BodyMRegular
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="text-center"
          >
            {description}
          </TextComponentV45.BodyMRegular>
        </View>
        <View style={tw('px-large gap-base')}>{children}</View>
      </ScrollView>
      <View style={[tw('px-large pt-small gap-base'), { paddingBottom: bottom + 16 }]}>{footer}</View>
    </View>
  );
}

/** A line whose first word weighs more. */
export function Note({ lead, text }: { lead: TextKey; text: TextKey }) {
  const t = useT();
  return (
    <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle} className="text-center">
      <TextComponentV45.BodySSemiBold>{t(lead)}</TextComponentV45.BodySSemiBold>
      {t(text)}
    </TextComponentV45.BodySRegular>
  );
}
