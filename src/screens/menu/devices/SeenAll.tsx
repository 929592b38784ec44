import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';

export const SeenAll = () => (
  <TextComponentV45.BodySRegular
    useI18n
    color={colorTokens.colorTextSubtitle}
    className="text-center pt-large pb-big"
  >
    common:text_you_have_seen_it_all
  </TextComponentV45.BodySRegular>
);
