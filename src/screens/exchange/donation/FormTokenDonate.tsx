import type { UseFormReturn } from 'react-hook-form';
import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { readAmount } from '../../../components/Wallet/amounts';
import { InputToken } from '../../../components/Wallet/InputToken';
import { useT } from '../../../locales/i18n';
import { FieldSendType } from '../../../store/wallet/walletConstants';
import { formatNumberTokenBalance } from '../../../utils/walletNumbers';
import { type DonationFields, usePlatformBalance } from './donationForm';

const suggested = [10, 50, 100, 200, 500];

interface SuggestAmountsProps {
  onPickAmount: (amount: number) => void;
  icon?: string;
  disabled: boolean;
}

const SuggestAmounts = ({ onPickAmount, icon, disabled }: SuggestAmountsProps) => (
  <View style={tw('flex-row flex-wrap gap-small')}>
    {suggested.map((amount) => (
      <Chip
        key={amount}
        testID={`donate.amount_${amount}`}
        size="medium"
        closable={false}
        disabled={disabled}
        text={`${amount}`}
        renderChildren={() => <Image source={icon} style={tw('size-4 rounded-full')} />}
        onPress={() => onPickAmount(amount)}
      />
    ))}
  </View>
);

interface FormTokenDonateProps {
  useFormData: UseFormReturn<DonationFields>;
  disabled: boolean;
}

/** How much to give. */
export function FormTokenDonate({ useFormData, disabled }: FormTokenDonateProps) {
  const t = useT();
  const { token, symbol } = usePlatformBalance();
  const pick = (amount: number) =>
    useFormData.setValue(FieldSendType.AMOUNT_TOKEN, readAmount(`${amount}`).value, { shouldValidate: true });
  return (
    <View style={tw('gap-small')}>
      <View style={tw('flex-row items-center gap-tiny')}>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
          {t('chain:donate_with_message.text_current_balance')}
          <TextComponentV45.BodyMMedium>
            {token ? `${formatNumberTokenBalance(token.balance)} ${symbol}` : '--'}
          </TextComponentV45.BodyMMedium>
        </TextComponentV45.BodyMRegular>
        <Image source={token?.icon} style={tw('size-4 rounded-full')} />
      </View>
      <TextComponentV45.BodyMMedium useI18n>
        chain:donate_with_message.label_amount
      </TextComponentV45.BodyMMedium>
      <InputToken
        useFormData={useFormData}
        filedName={FieldSendType.AMOUNT_TOKEN}
        tokenSelected={token}
        unitToken={symbol}
        disabled={disabled}
        showMaxButton={false}
      />
      <SuggestAmounts icon={token?.icon} disabled={disabled} onPickAmount={pick} />
    </View>
  );
}
