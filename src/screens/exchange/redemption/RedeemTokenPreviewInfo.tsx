import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ARBISCAN_ADDRESS_URL } from '../../../config/externalLinks';
import { rootNavigation } from '../../../navigation/navigation';
import { walletRouteNames } from '../../../navigation/routeNames';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { AddressLink } from './AddressLink';
import { BoxWallets } from './BoxWallets';
import { Note } from './Note';
import { RedemptionPage } from './RedemptionPage';

const SelectedWallet = ({ address }: { address: string }) =>
  address !== '' && (
    <View
      style={tw(
        'items-center gap-xSmall p-base rounded-lg border border-colorIconBrand bg-colorBackgroundStateActivePurple',
      )}
    >
      <TextComponentV45 variant="bodyMMedium" useI18n>
        chain:token_swap:text_wallet_selected
      </TextComponentV45>
      <AddressLink address={address} explorer={ARBISCAN_ADDRESS_URL} />
    </View>
  );

/** All that is about to be confirmed, for good. */
export function RedeemTokenPreviewInfo() {
  const redemptionInfo = useRedeemTokenStore((state) => state.redemptionInfo);
  const arbAddress = useRedeemTokenStore((state) => state.checkAddressState.arbAddress);
  return (
    <RedemptionPage
      testID="redemption.preview"
      title="chain:token_swap:title_preview_info"
      foot={
        <>
          <SelectedWallet address={arbAddress} />
          <ButtonV45.Primary
            useI18n
            size="large"
            onPress={() => rootNavigation.navigate(walletRouteNames.confirmRedeemInfo)}
          >
            chain:token_swap:btn_confirm_swap
          </ButtonV45.Primary>
          <Note text="chain:token_swap:text_one_confirm" />
        </>
      }
    >
      <Note text="chain:token_swap:text_check_info" />
      <BoxWallets data={redemptionInfo} />
    </RedemptionPage>
  );
}
