import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useWalletStore } from '../../../store/wallet/walletStore';

/** For a wallet whose service gives no answer. */
export function ErrorWalletPage() {
  const { bottom } = useSafeAreaInsets();
  const isLoading = useWalletStore((state) => state.wallet.loading);
  return (
    <View testID="portfolio.error" style={[tw('flex-1 p-large'), { paddingBottom: Math.max(16, bottom) }]}>
      <View style={tw('flex-1 items-center justify-center gap-tiny')}>
        <Image
          source={imageRegistry.img_no_data_wallet}
          contentFit="contain"
          style={{ width: 200, height: 200 }}
        />
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          chain:error_wallet_portfolio_1
        </TextComponentV45.BodyMRegular>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          chain:error_wallet_portfolio_2
        </TextComponentV45.BodyMRegular>
      </View>
      <ButtonV45.Primary
        testID="portfolio.retry"
        size="large"
        useI18n
        loading={isLoading}
        onPress={() => void useWalletStore.getState().actions.getWalletDetail()}
      >
        common:btn_try_again
      </ButtonV45.Primary>
    </View>
  );
}
