import { useEffect } from 'react';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { FeatureFlag } from '../../../config/featureFlags';
import { useLanguage, useT } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { UnlockState } from '../../../store/wallet/walletConstants';
import { timeOut } from '../../../utils/timeOut';

const queued: unknown[] = [UnlockState.IN_QUEUED, UnlockState.IN_QUEUED_ERROR];
/** Milliseconds. Then it goes by what is known. */
const longestWait = 2000;

async function openRedemption() {
  const isInFront = currentScreen();
  const redemption = () => useRedeemTokenStore.getState();
  const known = redemption().redemptionInfo?.state;
  // The first answer may still be on its way, and the platform itself ends the queue.
  if (!known || queued.includes(known)) {
    await Promise.race([redemption().actions.getRedemptionInfo(), timeOut(longestWait)]);
    if (!isInFront()) return;
  }
  const state = redemption().redemptionInfo?.state;
  if (state === UnlockState.CONFIRMED_RATE) rootNavigation.navigate('redeem-token-main');
  else if (queued.includes(state)) {
    rootNavigation.navigate('confirm-redeem-info', { isProcessingConfirm: true });
  } else rootNavigation.navigate('redeem-token-welcome');
}

/** Leads to where vouchers become tokens, as far as the member has come with it. */
export function BannerSwapToken() {
  const t = useT();
  const language = useLanguage();
  const isOn = useFeatureIsOn(FeatureFlag.QAV_SWAP_TOKEN);
  useEffect(() => void useRedeemTokenStore.getState().actions.getRedemptionInfo(), []);
  if (!isOn) return null;
  return (
    <TouchableFade
      testID="portfolio.redemption"
      aria-label={t('chain:token_swap:title_screen_token_swap')}
      onPress={() => void openRedemption()}
      style={{ alignSelf: 'stretch' }}
    >
      <Image
        source={
          language === 'en' ? imageRegistry.img_banner_swap_token : imageRegistry.img_banner_swap_token_vi
        }
        contentFit="contain"
        style={{ width: '100%', height: 86 }}
      />
    </TouchableFade>
  );
}
