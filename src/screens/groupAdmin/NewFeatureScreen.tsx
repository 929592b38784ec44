import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { ScreenFrame } from '../../components/frame/ScreenFrame';

/** Says that something is still to come. */
export const NewFeatureScreen = () => (
  <ScreenFrame title="new_feature:title">
    <Image source={imageRegistry.img_empty_data} contentFit="contain" style={{ width: 250, height: 200 }} />
    <TextComponentV45.BodyMSemiBold useI18n className="text-center">
      new_feature:text_we_are_developing_this_feature
    </TextComponentV45.BodyMSemiBold>
    <TextComponentV45.BodyMRegular useI18n className="text-center">
      new_feature:text_we_will_notify_you
    </TextComponentV45.BodyMRegular>
  </ScreenFrame>
);
