import { useEffect, useRef, useState } from 'react';
import {
  type FieldValues,
  type Path,
  type PathValue,
  useController,
  type UseFormReturn,
} from 'react-hook-form';
import { TextInput, View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Image } from '../../baseComponents/Image/Image';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { InputBase } from '../../baseComponents/v4.5/Input/InputBase';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { getDecimalSign } from '../../platform/deviceLocale';
import { BUFFER_BALANCE_TRANSFER_FEE } from '../../store/wallet/walletConstants';
import { addDecimals } from '../../utils/decimals';
import { formatNumberDecimalDigits } from '../../utils/walletNumbers';
import type { TokenBalance } from '../../wallet-core/records';
import { cursorPlace, readAmount, removeThousandSeparator, withPoint } from './amounts';

interface InputTokenProps<Fields extends FieldValues> {
  useFormData: UseFormReturn<Fields>;
  /** The field of the form. It keeps 1,234.5, and so does whoever sets it: `readAmount(text).value`. */
  filedName: Path<Fields>;
  /** The token that is paid with. The form leaves some of it for the fees. */
  tokenSelected?: Pick<TokenBalance, 'name' | 'icon' | 'balance'>;
  unitToken: string;
  disabled?: boolean;
  showMaxButton?: boolean;
  /** After each change, once the amount is checked. */
  validateValue?: () => void;
  /** For wallets that can pay with several tokens. */
  onChooseToken?: () => void;
}

/** Browsers put the cursor behind a text that they are given, phones leave it where it is. */
function keepCursor(input: unknown, typed: string) {
  const field = input as Partial<HTMLInputElement>;
  if (!field.setSelectionRange) return;
  const before = typed.slice(0, typed.length - (field.value!.length - field.selectionEnd!));
  // Once the text has changed.
  queueMicrotask(() => {
    const place = cursorPlace(field.value!, before);
    field.setSelectionRange!(place, place);
  });
}

const isBelow = (amount: string, limit: string) => addDecimals(amount, `-${limit}`).startsWith('-');
const reserve = String(BUFFER_BALANCE_TRANSFER_FEE);

/** How many tokens to pay. */
export function InputToken<Fields extends FieldValues>({
  useFormData: { control, trigger },
  filedName,
  tokenSelected,
  unitToken,
  disabled = false,
  showMaxButton = true,
  validateValue,
  onChooseToken,
}: InputTokenProps<Fields>) {
  const t = useT();
  const [typed, setTyped] = useState('');
  const [isFocused, setFocused] = useState(false);
  const input = useRef<unknown>(null);
  const balance = tokenSelected?.balance;
  const most = balance === undefined || isBelow(balance, reserve) ? '0' : addDecimals(balance, `-${reserve}`);
  const amountOf = (value: string) => removeThousandSeparator(value) || '0';
  const { field, fieldState } = useController({
    control,
    name: filedName,
    defaultValue: '' as PathValue<Fields, Path<Fields>>,
    rules: {
      validate: {
        min_token: (value: string) => {
          if (!value || balance === undefined) return true;
          if (isBelow(balance, reserve)) {
            return t('chain:text_error_insufficient_balance', { tokenName: unitToken });
          }
          return Number(amountOf(value)) > 0 || t('chain:error_token_zero');
        },
        max_token: (value: string) =>
          !value ||
          balance === undefined ||
          !isBelow(most, amountOf(value)) ||
          t('chain:error_token_maximum', { numberToken: formatNumberDecimalDigits(most), name: unitToken }),
      },
    },
  });
  const value: string = field.value ?? '';
  const shown = readAmount(typed).value === value ? typed : value;
  const change = (text: string) => {
    const amount = readAmount(text);
    setTyped(amount.shown);
    field.onChange(amount.value);
    void trigger(filedName).then(validateValue);
  };

  // A balance that comes later decides anew.
  useEffect(() => {
    if (value) void trigger(filedName);
  }, [balance]);

  return (
    <InputBase isFocus={isFocused} disabled={disabled} errorText={fieldState.error?.message}>
      <TouchableFade
        testID="input_token.token"
        disabled={disabled || !onChooseToken}
        onPress={onChooseToken}
        style={tw('flex-row items-center gap-tiny py-small')}
      >
        <Image source={tokenSelected?.icon} style={tw('size-5 rounded-full')} />
        <TextComponentV45.BodyMMedium>{tokenSelected?.name || unitToken}</TextComponentV45.BodyMMedium>
      </TouchableFade>
      <TextInput
        ref={(shownInput) => {
          input.current = shownInput;
          field.ref(shownInput);
        }}
        testID="input_token.amount"
        aria-label={t('chain:donate_with_message:label_amount')}
        aria-invalid={Boolean(fieldState.error)}
        placeholder="0.00"
        placeholderTextColor={colorTokens.colorTextDisable}
        inputMode="decimal"
        autoComplete="off"
        editable={!disabled}
        value={shown}
        onChangeText={(text) => {
          const amount = withPoint(text, shown, getDecimalSign());
          keepCursor(input.current, amount);
          change(amount);
        }}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[
          tw('flex-1 text-bodyMMedium text-right px-small'),
          { minWidth: 0, minHeight: 40, outlineWidth: 0 },
          { color: disabled ? colorTokens.colorTextDisable : colorTokens.colorTextBodyPrimary },
        ]}
      />
      {showMaxButton && (
        <View>
          <ButtonV45.Primary
            type="ghost"
            useI18n
            testID="input_token.max"
            disabled={disabled}
            onPress={() => change(most)}
          >
            chain:text_max
          </ButtonV45.Primary>
        </View>
      )}
    </InputBase>
  );
}
