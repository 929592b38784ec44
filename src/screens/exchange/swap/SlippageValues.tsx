import { useRef, useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';

import { shadowStyle } from '../../../baseComponents/shadow';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import type { FieldHandle } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens, shadowTokens } from '../../../baseComponents/v4.5/tokens';
import { cx, tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { getDecimalSign } from '../../../platform/deviceLocale';
import {
  DEFAULT_MAX_SLIPPAGE,
  DEFAULT_MAX_WARNING,
  DEFAULT_MIN_WARNING,
  SLIPPAGE_VALUES,
} from '../../../store/wallet/swapHelpers';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { cleanSlippage } from './slippageText';

const warningOf = (custom: number) => {
  if (custom && custom < DEFAULT_MIN_WARNING)
    return 'chain:token_swap_qav_wallet:text_warning_fail_transaction';
  return custom > DEFAULT_MAX_WARNING ? 'chain:token_swap_qav_wallet:text_warning_front_run' : undefined;
};

/** How far the price may move until the swap is called off: one of three, or the member's own. */
export function SlippageValues() {
  const t = useT();
  const { slippageValue, customSlippageValue } = useSwapTokenStore((state) => state.swapSettings);
  const { setValueSlippage } = useSwapTokenStore((state) => state.actions);
  const field = useRef<FieldHandle>(null);
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  const warning = warningOf(customSlippageValue);

  const choose = (value: number) => {
    setValueSlippage(value, false);
    setText('');
    field.current?.blur();
  };
  const type = (typed: string) => {
    const kept = cleanSlippage(typed, getDecimalSign());
    setText(kept);
    const value = Number(kept);
    if (!Number.isNaN(value)) setValueSlippage(Math.min(value, DEFAULT_MAX_SLIPPAGE), true);
  };
  return (
    <View style={tw('gap-small')}>
      <View style={tw('flex-row items-center gap-small')}>
        {SLIPPAGE_VALUES.map(({ id, value }) => {
          const isActive = !customSlippageValue && value === slippageValue;
          return (
            <ButtonV45
              key={id}
              testID={`swap.slippage.${value}`}
              role="radio"
              aria-checked={isActive}
              ignoreInternet
              onPress={() => choose(value)}
              className={cx(
                'h-11 flex-1 items-center justify-center rounded-base',
                isActive ? 'bg-colorBackgroundPrimary' : 'bg-colorBackgroundSurface',
              )}
              style={isActive && shadowStyle(shadowTokens.shadow2)}
            >
              <TextComponentV45.BodyMMedium>{`${value}%`}</TextComponentV45.BodyMMedium>
            </ButtonV45>
          );
        })}
        <View style={tw('h-6 w-px bg-colorBorderDivider')} />
        <Pressable
          role="none"
          accessible={false}
          tabIndex={-1}
          onPress={() => field.current?.focus()}
          style={tw(
            'h-11 flex-row items-center gap-tiny rounded-base border px-base',
            isFocused ? 'border-colorBorderActive' : 'border-colorBorder',
          )}
        >
          <TextInput
            ref={field}
            testID="swap.slippage.custom"
            aria-label={t('chain:token_swap_qav_wallet:text_slippage_value')}
            inputMode="decimal"
            value={text}
            onChangeText={type}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            style={[
              tw('text-bodyMMedium text-right text-colorTextBodyPrimary p-none'),
              { width: 48, outlineWidth: 0 },
            ]}
          />
          <TextComponentV45.BodyMMedium color={colorTokens.colorTextSubtitle}>%</TextComponentV45.BodyMMedium>
        </Pressable>
      </View>
      {warning && (
        <HelperText role="status" type="warning" variant="filler" icon="iconWarning" useI18n text={warning} />
      )}
    </View>
  );
}
