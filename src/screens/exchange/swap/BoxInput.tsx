import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { activeOf, quoteOnShow } from '../../../store/wallet/swapHelpers';
import type { SwapPairItem, SwapState } from '../../../store/wallet/swapRecords';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { multiplyDecimals } from '../../../utils/decimals';
import { formatNumberDecimalDigits, formatNumberLargeUSD } from '../../../utils/walletNumbers';
import { displayAmount, fittingSize } from './numericKeys';
import { TokenIcon } from './TokenIcon';

const { colorTextBodyDestructive, colorTextBodyPrimary, colorTextDisable } = colorTokens;

type Side = SwapPairItem['type'];

// Each key changes an amount. So that it shows at once, nothing but the amount is drawn for it.

const sideOf = ({ pairToken }: SwapState, type: Side) => pairToken.find((side) => side.type === type);

function exceedsBalance(state: SwapState, type: Side) {
  const { valueInput, balance } = sideOf(state, type) ?? {};
  return type === 'sell' && Number(valueInput) > Number(balance);
}

function colorOf(state: SwapState, type: Side) {
  if (exceedsBalance(state, type)) return colorTextBodyDestructive;
  const active = activeOf(state.pairToken);
  // It does not belong to what was typed on the other side, or not yet.
  const isBehind = active && active.type !== type && !quoteOnShow(state);
  const amount = sideOf(state, type)?.valueInput;
  return isBehind || !amount || amount === '0' ? colorTextDisable : colorTextBodyPrimary;
}

/** One side's amount. It is no field: the screen's own keys write it. However long it is, it fits. */
function Amount({ type, disable }: { type: Side; disable: boolean }) {
  const text = useSwapTokenStore((state) => displayAmount(sideOf(state, type)?.valueInput ?? ''));
  const color = useSwapTokenStore((state) => colorOf(state, type));
  return (
    <TextComponentV45.H2Medium
      testID={`swap.${type}.amount`}
      numberOfLines={1}
      maxFontSizeMultiplier={1}
      color={disable && color === colorTextBodyPrimary ? colorTextDisable : color}
      style={[tw('flex-1 text-right'), { fontSize: fittingSize(text, 24) }]}
    >
      {text}
    </TextComponentV45.H2Medium>
  );
}

function Dollars({ type }: { type: Side }) {
  const dollars = useSwapTokenStore((state) => {
    const { valueInput, usdPrice } = sideOf(state, type) ?? {};
    return multiplyDecimals(valueInput, usdPrice);
  });
  return (
    Number(dollars) > 0 && (
      <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
        {`~${formatNumberLargeUSD(dollars)}`}
      </TextComponentV45.BodySRegular>
    )
  );
}

interface BoxInputProps {
  type: Side;
  isFocus: boolean;
  disable: boolean;
  onFocus: (type: Side) => void;
}

/** One side of the swap: what is sold, or what is bought. */
export function BoxInput({ type, isFocus, disable, onFocus }: BoxInputProps) {
  const t = useT();
  const icon = useSwapTokenStore((state) => sideOf(state, type)?.icon);
  const symbol = useSwapTokenStore((state) => sideOf(state, type)?.symbol);
  const balance = useSwapTokenStore((state) => sideOf(state, type)?.balance);
  const isTooMuch = useSwapTokenStore((state) => exceedsBalance(state, type));
  return (
    <ButtonV45
      testID={`swap.${type}`}
      role="radio"
      aria-checked={isFocus}
      ignoreInternet
      activeOpacity={0.6}
      disabled={disable}
      onPress={() => onFocus(type)}
      className={
        isFocus
          ? 'rounded-lg border border-colorBorderDivider bg-colorBackgroundPrimary p-large gap-tiny'
          : 'rounded-lg border border-colorBackgroundSurface bg-colorBackgroundSurface p-large gap-tiny'
      }
    >
      <View style={tw('flex-row items-center justify-between')}>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
          {t(
            type === 'sell'
              ? 'chain:token_swap_qav_wallet:text_sell'
              : 'chain:token_swap_qav_wallet:text_buy',
          )}
        </TextComponentV45.BodyMRegular>
        {isTooMuch && (
          <View role="alert" style={tw('flex-row items-center gap-tiny')}>
            <Icon icon="iconAlertSystemError" size={14} tintColor={colorTokens.colorIconDestructive} />
            <TextComponentV45.BodySRegular useI18n color={colorTextBodyDestructive}>
              chain:token_swap_qav_wallet:text_error_not_enough_balance
            </TextComponentV45.BodySRegular>
          </View>
        )}
      </View>
      <View style={tw('h-big2 flex-row items-center gap-small')}>
        <TokenIcon icon={icon} size={28} />
        <TextComponentV45.H5Medium>{symbol}</TextComponentV45.H5Medium>
        <Amount type={type} disable={disable} />
      </View>
      <View style={tw('flex-row justify-between gap-small')}>
        <TextComponentV45.BodySRegular
          testID={`swap.${type}.balance`}
          numberOfLines={1}
          color={colorTokens.colorTextSubtitle}
          className="shrink"
        >
          {`${t('chain:token_swap_qav_wallet:text_balance')}: ${formatNumberDecimalDigits(balance, 4)}`}
        </TextComponentV45.BodySRegular>
        <Dollars type={type} />
      </View>
    </ButtonV45>
  );
}
