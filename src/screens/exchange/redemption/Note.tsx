import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import type { TextKey } from '../../../locales/i18n';

/** A centred note. */
export const Note = ({ text }: { text: TextKey }) => (
  <TextComponentV45
    variant="bodyMRegular"
    useI18n
    color={colorTokens.colorTextSubtitle}
    className="text-center"
  >
    {text}
  </TextComponentV45>
);
