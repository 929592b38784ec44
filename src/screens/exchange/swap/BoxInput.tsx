import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { activeOf, quoteOnShow } from '../../../store/wallet/swapHelpers';
import type { SwapPairItem, SwapState } from '../../../store/wallet/swapRecords';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { multiplyDecimals } from '../../../utils/decimals';
import { formatNumberDecimalDigits, formatNumberLargeUSD } from '../../../utils/walletNumbers';
import { displayAmount } from './numericKeys';
import { TokenIcon } from './TokenIcon';

const { colorTextBodyDestructive, colorTextBodyPrimary, colorTextDisable } = colorTokens;
const [largest, fitting] = [24, 13];

/** It is no field: the screen's own keys write it. However long it is, it fits. */
function Amount({ value, color, testID }: { value: string; color: string; testID: string }) {
  const text = displayAmount(value);
  const fontSize = Math.min(largest, (largest * fitting) / text.length);
  return (
    <TextComponentV45.H2Medium
      testID={testID}
      numberOfLines={1}
      maxFontSizeMultiplier={1}
      color={color}
      style={[tw('flex-1 text-right'), { fontSize }]}
    >
      {text}
    </TextComponentV45.H2Medium>
  );
}

interface BoxInputProps {
  type: SwapPairItem['type'];
  isFocus: boolean;
  disable: boolean;
  onFocus: (type: SwapPairItem['type']) => void;
}

/** The amount does not belong to what was typed on the other side, or not yet. */
function isBehind(state: SwapState, type: SwapPairItem['type']) {
  const active = activeOf(state.pairToken);
  return active !== undefined && active.type !== type && !quoteOnShow(state);
}

/** One side of the swap: what is sold, or what is bought. A key draws only the side that it writes. */
export function BoxInput({ type, isFocus, disable, onFocus }: BoxInputProps) {
  const t = useT();
  const data = useSwapTokenStore(({ pairToken }) => pairToken.find((side) => side.type === type));
  const isOutdated = useSwapTokenStore((state) => isBehind(state, type));
  const { icon, symbol, balance, usdPrice, valueInput = '' } = data ?? {};
  const isSell = type === 'sell';
  const isTooMuch = isSell && Number(valueInput) > Number(balance);
  const dollars = multiplyDecimals(valueInput, usdPrice);
  const isGrey = disable || isOutdated || !valueInput || valueInput === '0';
  const color = isTooMuch ? colorTextBodyDestructive : isGrey ? colorTextDisable : colorTextBodyPrimary;
  const label = t(`chain:token_swap_qav_wallet:${isSell ? 'text_sell' : 'text_buy'}`);
  return (
    <ButtonV45
      testID={`swap.${type}`}
      role="radio"
      aria-checked={isFocus}
      aria-label={`${label} ${displayAmount(valueInput)} ${symbol ?? ''}`}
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
          {label}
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
        <Amount testID={`swap.${type}.amount`} value={valueInput} color={color} />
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
        {Number(dollars) > 0 && (
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {`~${formatNumberLargeUSD(dollars)}`}
          </TextComponentV45.BodySRegular>
        )}
      </View>
    </ButtonV45>
  );
}
