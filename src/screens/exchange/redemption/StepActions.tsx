import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { tabRouteNames, walletRouteNames } from '../../../navigation/routeNames';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { showConnectGuide } from '../externalWallets/ConnectMetamaskModal';
import { useConnectMetamask } from '../externalWallets/useConnectMetamask';
import type { RedemptionStepRecord } from './redemptionSteps';

type Detail = RedemptionStepRecord['detail'];

const bordered =
  'flex-row items-center self-start gap-small min-h-11 px-base rounded-lg border border-colorBorder';

/** The identity is verified from the menu. */
export const ActionStep1 = ({ isActive }: Detail) =>
  isActive && (
    <TouchableFade
      role="button"
      onPress={() => rootNavigation.navigate(tabRouteNames.menus)}
      style={tw(bordered)}
    >
      <Icon icon="iconVerifyBadge" size={20} tintColor={colorTokens.colorIconBrand} />
      <TextComponentV45 variant="bodyMMedium" useI18n className="shrink">
        chain:token_swap:complete_ekyc
      </TextComponentV45>
    </TouchableFade>
  );

/** The rest happens by e-mail. */
export const ActionStep2 = ({ isActive }: Detail) =>
  isActive && (
    <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextSubtitle}>
      chain:token_swap:text_view_your_email
    </TextComponentV45>
  );

const openWallets = () => rootNavigation.navigate(walletRouteNames.connectMetamask);

function ConnectedWallets({ isDone }: { isDone: boolean }) {
  const t = useT();
  const count = useRedeemTokenStore((state) => state.redemptionInfo?.vouchers?.length ?? 0);
  return (
    <View style={tw('flex-row items-center gap-small min-h-11 px-base rounded-lg border border-colorBorder')}>
      <Image source={imageRegistry.img_bsc_wallet} contentFit="contain" style={{ width: 16, height: 16 }} />
      <TextComponentV45 variant="bodyMMedium" className="flex-1">
        {`${count}${t('chain:token_swap:text_wallet_connect')}`}
      </TextComponentV45>
      <TouchableFade role="link" hitSlop={14} onPress={openWallets}>
        <TextComponentV45 variant="bodyMMedium" useI18n color={colorTokens.colorTextLink}>
          {isDone ? 'chain:token_swap:text_view_wallet_detail' : 'chain:token_swap:text_update'}
        </TextComponentV45>
      </TouchableFade>
    </View>
  );
}

function ConnectButton() {
  const { connect } = useConnectMetamask();
  return (
    <TouchableFade role="button" onPress={() => showConnectGuide(connect)} style={tw(bordered)}>
      <Image source={imageRegistry.img_metamask} contentFit="contain" style={{ width: 20, height: 20 }} />
      <TextComponentV45 variant="bodyMMedium" useI18n className="shrink">
        chain:token_swap:text_connect_metamask
      </TextComponentV45>
    </TouchableFade>
  );
}

export function ActionStep3({ isDone, isActive, needWalletUpdate, viewDetailWallet }: Detail) {
  if (viewDetailWallet || needWalletUpdate) return <ConnectedWallets isDone={isDone} />;
  return isActive && <ConnectButton />;
}

export const ActionStep4 = ({ isDone }: Detail) =>
  isDone && (
    <ButtonV45.Secondary
      useI18n
      onPress={() => rootNavigation.navigate(walletRouteNames.redeemTokenSelectWallets)}
    >
      chain:token_swap:btn_confirm_swap
    </ButtonV45.Secondary>
  );
