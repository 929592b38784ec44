import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openLink } from '../../../components/browser/openLink';
import { REPORT_URL } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useAnnounced } from '../../../platform/useAnnounced';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { BlockPairToken } from './BlockPairToken';

const goToMyWallet = () =>
  rootNavigation.replaceListScreenByNewScreen(['swap-token-main', 'swap-token-review', 'swap-token-result'], {
    name: 'wallet-portfolio',
  });

/** Whether the swap is on its way. Should the chain refuse it afterwards, this page says so too. */
export function SwapTokenResult({ route }: ScreenProps<'swap-token-result'>) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const { isSuccess = false, data = [] } = route.params ?? {};
  const isReverted = useSwapTokenStore((state) => state.isReverted);
  const hasSucceeded = isSuccess && !isReverted;
  const result = t(
    hasSucceeded
      ? 'chain:token_swap_qav_wallet:text_swap_submitted'
      : 'chain:token_swap_qav_wallet:text_swap_fail',
  );
  useAnnounced(result);
  useEffect(() => () => useSwapTokenStore.getState().actions.clearTransactionHash(), []);
  return (
    <View testID="swap.result" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        leftAction={[]}
        headerTitle={{ title: { text: 'chain:token_swap_qav_wallet:title_swap_result' } }}
      />
      <View style={tw('flex-1 items-center justify-center gap-large p-extraLarge')}>
        <Image
          source={
            hasSucceeded ? imageRegistry.image_transaction_success : imageRegistry.image_transaction_fail
          }
          contentFit="contain"
          style={{ width: 120, height: 120 }}
        />
        <TextComponentV45.H3SemiBold role="heading" aria-live="polite" className="text-center">
          {result}
        </TextComponentV45.H3SemiBold>
        {hasSucceeded ? (
          <BlockPairToken data={data} />
        ) : (
          <TextComponentV45.BodyMRegular
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="text-center"
          >
            chain:token_swap_qav_wallet:text_desc_fail
          </TextComponentV45.BodyMRegular>
        )}
      </View>
      <View style={[tw('flex-row gap-small px-large'), { paddingBottom: Math.max(insets.bottom, 16) }]}>
        <ButtonComponentV45
          testID="swap.go_to_wallet"
          useI18n
          ignoreInternet
          size="large"
          variant={hasSucceeded ? 'primary' : 'tertiary'}
          className="flex-1"
          onPress={goToMyWallet}
        >
          chain:btn_go_to_my_wallet
        </ButtonComponentV45>
        {!hasSucceeded && (
          <ButtonV45.Primary useI18n size="large" className="flex-1" onPress={() => openLink(REPORT_URL)}>
            chain:btn_contact_us
          </ButtonV45.Primary>
        )}
      </View>
    </View>
  );
}
