import { StyleSheet, View } from 'react-native';

import recoverable from '../../../../assets/images/img_active_wallet_slide_1.png';
import easy from '../../../../assets/images/img_active_wallet_slide_2.png';
import safe from '../../../../assets/images/img_active_wallet_slide_3.png';
import { Image } from '../../../baseComponents/Image/Image';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import { WALLET_STEP } from '../../../store/wallet/walletConstants';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { getSlideImageHeight } from '../walletMeasures';
import { useActivateWalletStore } from './activateWalletStore';
import { ImageCarousel } from './ImageCarousel';
import { StepFoot } from './StepFoot';

interface Slide {
  image: typeof safe;
  title: TextKey;
  description: TextKey;
}

const slides: Slide[] = [
  { image: safe, title: 'chain:title_slide_1', description: 'chain:description_slide_1' },
  { image: easy, title: 'chain:title_slide_2', description: 'chain:description_slide_2' },
  { image: recoverable, title: 'chain:title_slide_3', description: 'chain:description_slide_3' },
];

// Smaller where a screen has less room than its height promises.
const styles = StyleSheet.create({
  picture: { height: getSlideImageHeight(), flexShrink: 1, marginTop: 12, borderRadius: 20 },
});

const Text = ({ title, description }: Slide) => (
  <View style={tw('gap-tiny')}>
    <TextComponentV45.H3SemiBold useI18n className="text-center">
      {title}
    </TextComponentV45.H3SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
      {description}
    </TextComponentV45.BodyMRegular>
  </View>
);
const pages = slides.map((slide) => ({
  key: slide.title,
  text: <Text {...slide} />,
  page: <Image source={slide.image} contentFit="contain" style={styles.picture} />,
}));

function start() {
  trackEvent({ event: TrackingEventChain.WALLET_ACTIVATION_STARTED });
  useActivateWalletStore.getState().actions.updateStep(WALLET_STEP.CREATE_PASSWORD);
}

/** The page that says what a wallet is good for. */
export const WalletIntro = () => (
  <>
    <ImageCarousel pages={pages} autoPlay={false} />
    <StepFoot>
      <ButtonV45.Primary size="large" useI18n testID="activate_wallet.start" onPress={start}>
        chain:btn_active_wallet_intro
      </ButtonV45.Primary>
    </StepFoot>
  </>
);
