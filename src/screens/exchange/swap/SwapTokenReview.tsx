import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { AwaitedPayment } from '../../../components/Wallet/AwaitedPayment';
import { FormTransactionPassword } from '../../../components/Wallet/FormTransactionPassword';
import { useWalletPassword } from '../../../components/Wallet/useWalletPassword';
import { POLICY_URL_WALLET } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { rootNavigation, screenCloser } from '../../../navigation/navigation';
import { buyOf, isExpired, quoteOnShow, sellOf } from '../../../store/wallet/swapHelpers';
import type { SwapPairItem } from '../../../store/wallet/swapRecords';
import { prepareDataForTrackEvent, useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';
import { BlockPairToken } from './BlockPairToken';
import { BlockTokenItem } from './BlockTokenItem';
import { askForQuote, clearAmounts } from './swapLoop';

function trackEventSwap(event: string) {
  const swapped = prepareDataForTrackEvent();
  trackEvent({
    event,
    properties: {
      sell: swapped.sellItemName,
      sell_amount: swapped.sellItemAmout,
      buy: swapped.buyItemName,
      buy_amount: swapped.buyItemAmount,
      slippage: swapped.slippageUse,
    },
  });
}

/** Whoever has gone on to another screen meanwhile finds that below the result. Else it takes the review's place. */
function showResult(isSuccess: boolean, data: SwapPairItem[]) {
  const isInFront = rootNavigation.current?.getCurrentRoute()?.name === 'swap-token-review';
  rootNavigation[isInFront ? 'replace' : 'push']('swap-token-result', { isSuccess, data });
  return isInFront;
}

const processing = [{ type: 'processing', text: 'chain:text_processing' } as const];

const ProcessingSwap = ({ data }: { data: SwapPairItem[] }) => (
  <View testID="swap.processing" style={tw('flex-1 items-center justify-center gap-large p-large')}>
    <Image source={imageRegistry.img_qav_token} contentFit="contain" style={{ width: 120, height: 120 }} />
    <TextComponentV45.H3SemiBold useI18n role="heading">
      chain:token_swap_qav_wallet:text_confirm_swap
    </TextComponentV45.H3SemiBold>
    <BlockPairToken data={data} />
    <AwaitedPayment />
  </View>
);

/** The last look at a swap. The wallet's password sends it. */
export function SwapTokenReview() {
  const t = useT();
  const insets = useSafeAreaInsets();
  const footRef = useToastFoot(true);
  const pairToken = useSwapTokenStore((state) => state.pairToken);
  const quote = useSwapTokenStore(quoteOnShow);
  const isQuoting = useSwapTokenStore((state) => state.loadingExact);
  const isSending = useSwapTokenStore((state) => state.loadingSubmitSwap);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const data = [sellOf(pairToken), buyOf(pairToken)].filter((side) => side !== undefined);
  /** While the result takes this page's place. */
  const [sent, setSent] = useState<SwapPairItem[]>();
  const finish = screenCloser(useRoute());

  const { useFormData, isUnlocking, canUnlock, unlock } = useWalletPassword(() => {
    if (!quote) return;
    const { calldata } = quote;
    const end = (isSuccess: boolean) => {
      trackEventSwap(isSuccess ? TrackingEventChain.SWAP_SUCCEED : TrackingEventChain.SWAP_FAILED);
      if (showResult(isSuccess, data)) setSent(data);
      else if (isSuccess) finish();
      if (isSuccess) clearAmounts('sent');
    };
    void useSwapTokenStore.getState().actions.swapToken({
      calldata,
      onSuccess: () => end(true),
      onError: () => end(false),
    });
  });
  const canConfirm = canUnlock && Boolean(quote?.networkFee) && !isQuoting;
  const confirm = () => {
    if (!quote || !canConfirm) return;
    if (isExpired(quote)) {
      askForQuote(); // and the member sees it first
      return;
    }
    trackEventSwap(TrackingEventChain.SWAP_STARTED);
    unlock();
  };

  if (isUnlocking || isSending || sent) {
    return (
      <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
        <HeaderV45 disableInsetTop={false} hasShadow={false} leftAction={processing} />
        <ProcessingSwap data={sent ?? data} />
      </View>
    );
  }
  return (
    <View testID="swap.review" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'chain:token_swap_qav_wallet:title_review_swap' } }}
      />
      <FormScroll endsWithFields contentContainerStyle={tw('gap-small p-large')}>
        {data.map((side) => (
          <BlockTokenItem key={side.type} data={side} />
        ))}
        <View style={tw('pt-small')}>
          <FormTransactionPassword useFormData={useFormData} showHeadingText={false} onSubmit={confirm} />
        </View>
      </FormScroll>
      <View
        ref={footRef}
        style={[tw('gap-base px-large pt-small'), { paddingBottom: Math.max(insets.bottom, 16) }]}
      >
        <View style={tw('flex-row justify-between')}>
          <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
            chain:token_swap_qav_wallet:text_fee
          </TextComponentV45.BodyMRegular>
          <TextComponentV45.BodyMMedium testID="swap.review.fee">
            {`~${formatNumberDecimalDigits(quote?.networkFee, 2, false)} ${symbol}`}
          </TextComponentV45.BodyMMedium>
        </View>
        <ButtonV45.Primary
          testID="swap.confirm"
          useI18n
          size="xLarge"
          loading={isQuoting}
          disabled={!canConfirm}
          onPress={confirm}
        >
          chain:token_swap_qav_wallet:btn_confirm_swap
        </ButtonV45.Primary>
        <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle} className="text-center">
          {t('chain:token_swap_qav_wallet:text_remind_swap')}
          <TextComponentV45.BodySMedium
            role="link"
            color={colorTokens.colorTextLink}
            onPress={() => void openInAppBrowser(POLICY_URL_WALLET)}
          >
            {`${t('chain:text_term_of_use')}.`}
          </TextComponentV45.BodySMedium>
        </TextComponentV45.BodySRegular>
      </View>
      <KeyboardSpacer avoidInsetsBottom />
    </View>
  );
}
