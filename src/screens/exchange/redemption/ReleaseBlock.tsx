import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { REPORT_URL } from '../../../config/externalLinks';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { walletRouteNames } from '../../../navigation/routeNames';
import { openUrl } from '../../../platform/openUrl';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { formatDate } from '../../../utils/formatDate';
import { Note } from './Note';
import { getNextSwapTime } from './releaseTimes';
import { useIsDue } from './useIsDue';

const redeem = () => rootNavigation.navigate(walletRouteNames.confirmRedeemToken);

const Outcome = ({ color, text }: { color: string; text: TextKey }) => (
  <TextComponentV45 variant="bodyMMedium" role="status" useI18n color={color} className="text-center">
    {text}
  </TextComponentV45>
);

/** In two lines where it stands alone. */
function ComeBack({ time, color, isAlone = false }: { time: Date; color: string; isAlone?: boolean }) {
  const t = useT();
  const when = formatDate(time, 'DD/MM/YYYY, HH:mm');
  return (
    <TextComponentV45 variant="bodyMRegular" color={color} className="text-center">
      {`${t('chain:token_swap:text_please_return')}${when}${isAlone ? '\n' : ''}${t('chain:token_swap:text_for_next_swap')}`}
    </TextComponentV45>
  );
}

const Failed = () => (
  <>
    <Outcome color={colorTokens.colorTextBodyDestructive} text="chain:token_swap:swap_fail" />
    <View style={tw('flex-row gap-base')}>
      <ButtonV45.Tertiary useI18n size="large" className="flex-1" onPress={() => void openUrl(REPORT_URL)}>
        chain:btn_contact_us
      </ButtonV45.Tertiary>
      <ButtonV45.Primary useI18n size="large" className="flex-1" onPress={redeem}>
        chain:token_swap:btn_try_again
      </ButtonV45.Primary>
    </View>
  </>
);

/** What became of a release, or else whether there can be one. */
export function ReleaseBlock() {
  const { loading, isRedeemed, isRedeemedSuccess, isPending } = useRedeemTokenStore(
    (state) => state.redeemTokenState,
  );
  const { lastAtCurrentStack, duration, released, redeemTotalAmount } = useRedeemTokenStore(
    (state) => state.redemptionOnChain,
  );
  const isDue = useIsDue(lastAtCurrentStack, duration);
  const isComplete = Number(redeemTotalAmount) === Number(released);
  const time = getNextSwapTime(lastAtCurrentStack, duration);
  if (loading || isPending) return <Note text="chain:text_processing_2" />;
  if (isRedeemed && !isRedeemedSuccess) return <Failed />;
  if (isRedeemed) {
    const green = colorTokens.colorTextBodySuccess;
    return (
      <>
        <Outcome color={green} text="chain:token_swap:swap_success" />
        {!isComplete && <ComeBack time={time} color={green} />}
      </>
    );
  }
  if (isComplete) return null;
  if (!isDue) return <ComeBack time={time} color={colorTokens.colorTextSubtitle} isAlone />;
  return (
    <>
      <ButtonV45.Primary useI18n size="large" onPress={redeem}>
        chain:token_swap:btb_swap
      </ButtonV45.Primary>
      <Note text="chain:token_swap:text_you_need_small_qav" />
    </>
  );
}
