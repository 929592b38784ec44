import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Tooltip } from '../../../components/User/Tooltip';
import { type TextKey, useT } from '../../../locales/i18n';
import { activeOf, buyOf, quoteOnShow, slippageOf } from '../../../store/wallet/swapHelpers';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';
import { useTokenDecimals } from './useTokenDecimals';

const bars = [
  [123, 34],
  [156, 71],
  [107, 56],
  [85, 94],
] as const;

const LoadingDetail = () => (
  <Pulsing speed={500} targetOpacityValue={0.5} style={tw('gap-base px-large pb-large pt-extraLarge')}>
    {bars.map((widths) => (
      <View key={widths[0]} style={tw('flex-row justify-between')}>
        {widths.map((width) => (
          <View key={width} style={[tw('h-5 rounded-lg bg-colorBackgroundPlaceholder'), { width }]} />
        ))}
      </View>
    ))}
  </Pulsing>
);

interface RowProps {
  label: TextKey;
  tooltip: string;
  value: string;
  color?: string;
  children?: ReactNode;
}

function Row({ label, tooltip, value, color, children }: RowProps) {
  const t = useT();
  return (
    <View style={tw('flex-row flex-wrap items-center justify-between gap-x-base')}>
      <View style={tw('flex-row items-center gap-tiny')}>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
          {t(label)}
        </TextComponentV45.BodyMRegular>
        <Tooltip
          aria-label={t(label)}
          displayInsets={16}
          contentClassName="rounded-md bg-colorNotificationReverse p-small"
          contentStyle={{ width: 247 }}
          content={
            <TextComponentV45.BodySRegular color={colorTokens.colorTextOnColorStatis}>
              {tooltip}
            </TextComponentV45.BodySRegular>
          }
        >
          <Icon icon="iconAlertSystemError" size={16} tintColor={colorTokens.colorIconSecondary} />
        </Tooltip>
        {children}
      </View>
      <TextComponentV45.BodyMMedium color={color} className="grow text-right">
        {value}
      </TextComponentV45.BodyMMedium>
    </View>
  );
}

/** What the swap costs, and how bad it can get. It follows the prices while it is open. */
export function DetailSwapToken() {
  const t = useT();
  const quote = useSwapTokenStore(quoteOnShow);
  const isBusy = useSwapTokenStore(({ loadingExact, refreshingExact }) => loadingExact && !refreshingExact);
  const hasAmount = useSwapTokenStore((state) => Boolean(activeOf(state.pairToken)?.valueInput));
  const buy = useSwapTokenStore((state) => buyOf(state.pairToken));
  const slippage = useSwapTokenStore((state) => slippageOf(state.swapSettings));
  const isAuto = useSwapTokenStore((state) => state.swapSettings.isAutoSlippage);
  const unit = useWalletStore((state) => state.platFormToken.symbol);
  const decimals = useTokenDecimals(buy?.address);
  if (isBusy && hasAmount) return <LoadingDetail />;
  if (!quote?.networkFee || !hasAmount || isBusy) return null;

  const number = formatNumberDecimalDigits(quote.amountOutMin, decimals, false);
  const bought = buy?.symbol ?? '';
  const percent = (value: string | number) => `${formatNumberDecimalDigits(value, 2, false)}%`;
  return (
    <View testID="swap.details" style={tw('gap-base px-large pb-large pt-small')}>
      <TextComponentV45.H5SemiBold useI18n role="heading" className="pb-tiny">
        chain:token_swap_qav_wallet:text_swap_fee
      </TextComponentV45.H5SemiBold>
      <Row
        label="chain:token_swap_qav_wallet:text_price_impact"
        tooltip={t('chain:token_swap_qav_wallet:tooltip_price_impact')}
        value={`~${percent(quote.priceImpact)}`}
        color={colorTokens.colorTextBodyDestructive}
      />
      <Row
        label="chain:token_swap_qav_wallet:text_network_cost"
        tooltip={t('chain:token_swap_qav_wallet:tooltip_network_cost', { unit })}
        value={`${formatNumberDecimalDigits(quote.networkFee, 2, false)} ${unit}`}
      />
      <Row
        label="chain:token_swap_qav_wallet:text_receive_at_least"
        tooltip={t('chain:token_swap_qav_wallet:tooltip_receive_at_least', { number, unit: bought })}
        value={`${number} ${bought}`}
      />
      <Row
        label="chain:token_swap_qav_wallet:text_max_slippage"
        tooltip={t('chain:token_swap_qav_wallet:tooltip_max_slippage')}
        value={percent(slippage)}
      >
        {isAuto && (
          <View style={tw('rounded-pill bg-colorBackgroundSurface px-small')}>
            <TextComponentV45.BodySMedium useI18n>
              chain:token_swap_qav_wallet:text_auto
            </TextComponentV45.BodySMedium>
          </View>
        )}
      </Row>
    </View>
  );
}
