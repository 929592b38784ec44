import { useWindowDimensions } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { Tooltip } from '../../../components/User/Tooltip';
import { DetailRow } from '../../../components/Wallet/DetailRow';
import { useT } from '../../../locales/i18n';
import type { Amount } from '../../../utils/decimals';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';

/** How much of the whole is released each week, and what that depends on. */
export function RateRow({ rate }: { rate: Amount }) {
  const t = useT();
  const { width } = useWindowDimensions();
  const help = (
    <Tooltip
      aria-label={t('chain:token_swap:text_swap_rate')}
      displayInsets={16}
      contentStyle={{ maxWidth: width - 48 }}
      content={
        <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextOnColorStatis}>
          chain:token_swap:content_tooltip_rate
        </TextComponentV45>
      }
    >
      <Icon icon="iconHelp" size={13} tintColor={colorTokens.colorIconSecondary} />
    </Tooltip>
  );
  return (
    <DetailRow label="chain:token_swap:text_swap_rate" help={help}>
      <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextLink}>
        {`${formatNumberDecimalDigits(rate ?? 0, 2)}%`}
      </TextComponentV45>
    </DetailRow>
  );
}
