import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { DetailRow } from '../../../components/Wallet/DetailRow';
import { BSCSCAN_ADDRESS_URL } from '../../../config/externalLinks';
import type { RedemptionInfo } from '../../../wallet-core/records';
import { AddressLink } from './AddressLink';
import { DetailSwap } from './DetailSwap';
import { TokenAmount } from './TokenAmount';

/** The wallets whose vouchers are redeemed, and on which terms. */
export function BoxWallets({ data = {} }: { data?: RedemptionInfo }) {
  const { vouchers = [], totalAmount } = data;
  return (
    <View style={tw('gap-large')}>
      <View style={tw('rounded-lg overflow-hidden')}>
        <View style={tw('flex-row items-center gap-small px-base py-small bg-colorBackgroundPlaceholder')}>
          <Image
            source={imageRegistry.img_bsc_wallet}
            contentFit="contain"
            style={{ width: 16, height: 16 }}
          />
          <TextComponentV45 variant="bodyMMedium" useI18n>
            chain:token_swap:text_bsc_wallets
          </TextComponentV45>
        </View>
        <View style={tw('gap-base p-base bg-colorBackgroundSurface')}>
          {vouchers.map(({ address, balance }) => (
            <View key={address} style={tw('flex-row items-center justify-between')}>
              <AddressLink address={address} explorer={BSCSCAN_ADDRESS_URL} />
              <TokenAmount amount={balance} />
            </View>
          ))}
          {vouchers.length !== 1 && (
            <>
              {vouchers.length > 0 && <DividerV45 />}
              <DetailRow label="chain:token_swap:text_total_amout">
                <TokenAmount amount={totalAmount} isStrong />
              </DetailRow>
            </>
          )}
        </View>
      </View>
      <DetailSwap data={data} />
    </View>
  );
}
