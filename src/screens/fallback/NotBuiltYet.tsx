import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { ScreenFrame } from '../../components/frame/ScreenFrame';

/** Stands in for a screen that is still to come. */
export const NotBuiltYet = () => (
  <ScreenFrame>
    <TextComponentV45.BodyMRegular useI18n className="text-center text-colorTextSubtitle">
      common:text_popup_message
    </TextComponentV45.BodyMRegular>
  </ScreenFrame>
);
