import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { copyAndTell } from '../../store/copyAndTell';
import { addDecimals, type Amount, multiplyDecimals } from '../../utils/decimals';
import { formatNumberDecimalDigits, shortenAddress } from '../../utils/walletNumbers';
import { DetailRow } from './DetailRow';

interface DetailBlockProps {
  /** The recipient's; without a name and a picture it is somebody outside the platform. */
  fullname?: string;
  avatar?: string;
  addressTo?: string;
  /** In tokens. What is missing has no row. */
  gasFee?: string;
  amount?: string;
  /** In tokens; otherwise amount and fee together. */
  totalAmount?: string;
  /** Dollars follow from the price of a token, unless they are known. */
  gasFeeUSD?: string;
  totalAmountUSD?: string;
  usdPrice?: Amount;
  tokenName?: string;
}

/** To whom a payment goes, and what it costs. */
export function DetailBlock({
  fullname,
  avatar,
  addressTo,
  gasFee,
  amount,
  totalAmount = addDecimals(amount, gasFee),
  usdPrice,
  gasFeeUSD = multiplyDecimals(gasFee, usdPrice),
  totalAmountUSD = multiplyDecimals(totalAmount, usdPrice),
  tokenName = '',
}: DetailBlockProps) {
  const spoken = useSpoken();
  const tokens = (value: string) => `~${formatNumberDecimalDigits(value)} ${tokenName}`;
  const dollars = (value: string) => `~$${formatNumberDecimalDigits(value)}`;
  const copy = () => void copyAndTell(addressTo!, { content: 'common:text_copied_to_clipboard' });
  return (
    <View style={tw('gap-large')}>
      <DetailRow label="chain:text_recipient_detail">
        {fullname || avatar ? (
          <View style={tw('flex-row shrink items-center gap-small')}>
            <AvatarV45 customSize={20} source={avatar} />
            <TextComponentV45.BodyMMedium numberOfLines={1} className="shrink">
              {fullname}
            </TextComponentV45.BodyMMedium>
          </View>
        ) : (
          <TextComponentV45.BodyMMedium useI18n>chain:address_external</TextComponentV45.BodyMMedium>
        )}
      </DetailRow>
      {Boolean(addressTo) && (
        <DetailRow label="chain:text_address">
          <View style={tw('flex-row items-center gap-small')}>
            <TextComponentV45.BodyMMedium>{shortenAddress(addressTo)}</TextComponentV45.BodyMMedium>
            <Icon
              icon="iconCopy"
              size={20}
              tintColor={colorTokens.colorIconDefault}
              buttonTestID="detail_block.copy"
              aria-label={spoken('copyAddress')}
              onPress={copy}
            />
          </View>
        </DetailRow>
      )}
      {gasFee && <DetailRow label="chain:text_gas_fee" value={tokens(gasFee)} below={dollars(gasFeeUSD)} />}
      {amount && (
        <DetailRow
          label="chain:text_total_amount"
          value={tokens(totalAmount)}
          below={dollars(totalAmountUSD)}
        />
      )}
    </View>
  );
}
