import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { ScreenFrame } from './ScreenFrame';

/** For what only the web site can do. Also drawn in place of a screen's own content. */
export const UnsupportFeature = () => (
  <ScreenFrame title="common:btn_go_back">
    <SvgPicture name="iconDiscover" width={100} height={100} fill={colorTokens.colorIconDisable} />
    <TextComponentV45.BodyMRegular useI18n className="text-center">
      common:text_unsupport_feature
    </TextComponentV45.BodyMRegular>
  </ScreenFrame>
);
