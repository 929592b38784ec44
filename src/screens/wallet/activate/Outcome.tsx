import type { ReactNode } from 'react';

import type { ImageSource } from '../../../baseComponents/Image/formatSource';
import { Image } from '../../../baseComponents/Image/Image';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';

interface OutcomeProps {
  picture: ImageSource;
  title: TextKey;
  text: TextKey;
  children: ReactNode;
}

/** How the activation went, and what one can do now. */
export const Outcome = ({ picture, title, text, children }: OutcomeProps) => (
  <FormScroll contentContainerStyle={[{ paddingTop: 28 }, tw('items-center gap-small px-extraLarge')]}>
    <Image source={picture} contentFit="contain" className="w-full h-25" />
    <TextComponentV45.H3SemiBold useI18n role="heading" className="text-center pt-small">
      {title}
    </TextComponentV45.H3SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
      {text}
    </TextComponentV45.BodyMRegular>
    {children}
  </FormScroll>
);
