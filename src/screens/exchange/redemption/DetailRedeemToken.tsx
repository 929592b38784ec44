import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { DetailRow } from '../../../components/Wallet/DetailRow';
import { useLanguage } from '../../../locales/i18n';
import { addDecimals } from '../../../utils/decimals';
import { formatDate } from '../../../utils/formatDate';
import type { RedemptionOnChain } from '../../../wallet-core/account/QavSmartAccount';
import { RateRow } from './RateRow';
import { TokenAmount } from './TokenAmount';

/** `seconds` since 1970. */
function Day({ seconds }: { seconds?: string }) {
  const pattern = useLanguage() === 'en' ? 'MMMM Do, YYYY' : 'Do MMMM, YYYY';
  return (
    <TextComponentV45 variant="bodyMMedium">
      {seconds ? formatDate(new Date(Number(seconds) * 1000), pattern) : ''}
    </TextComponentV45>
  );
}

/** How much has been released, how much is to come, and until when. */
export function DetailRedeemToken({ data }: { data: Partial<RedemptionOnChain> }) {
  const { released = '0', releasable, redeemTotalAmount, redeemRate, start, end } = data;
  return (
    <View style={tw('gap-base p-large rounded-lg bg-colorBackgroundSurface')}>
      <DetailRow label="chain:token_swap:text_swapped">
        <TokenAmount amount={released} isStrong />
      </DetailRow>
      <DetailRow label="chain:token_swap:text_swap_amount">
        <TokenAmount amount={releasable} />
      </DetailRow>
      <DetailRow label="chain:token_swap:text_remain">
        <TokenAmount amount={addDecimals(redeemTotalAmount, `-${released}`)} />
      </DetailRow>
      <RateRow rate={redeemRate} />
      <DetailRow label="chain:token_swap:text_start_date">
        <Day seconds={start} />
      </DetailRow>
      <DetailRow label="chain:token_swap:text_fully_swapped">
        <Day seconds={end} />
      </DetailRow>
    </View>
  );
}
