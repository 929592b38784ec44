import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { BSCSCAN_ADDRESS_URL, HELP_URL_ORVE } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { openUrl } from '../../../platform/openUrl';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { UnlockState } from '../../../store/wallet/walletConstants';
import { shortenAddress } from '../../../utils/walletNumbers';
import { isSameAddress } from '../../../wallet-core/records';
import { AddressLink } from '../redemption/AddressLink';
import { TokenAmount } from '../redemption/TokenAmount';
import { showConnectGuide } from './ConnectMetamaskModal';
import { useConnectMetamaskStore } from './connectMetamaskStore';
import { useConnectMetamask } from './useConnectMetamask';
import { askToRemove } from './WalletDialogs';

/** As many as a member can link. */
const mostWallets = 3;
const row = 'flex-row items-center gap-base min-h-14 px-base rounded-xl bg-colorBackgroundSurface';

const LoadingWallets = () => (
  <Pulsing speed={500} targetOpacityValue={0.5} style={tw('gap-base')}>
    {[0, 1, 2].map((place) => (
      <View key={place} style={tw('h-14 rounded-xl bg-colorBackgroundSurface')} />
    ))}
  </Pulsing>
);

/** The wallets that are linked, the one that could be, and the way to more. */
export function ListConnectedWallet() {
  const t = useT();
  const metamask = useConnectMetamask();
  const { vouchers = [], state } = useRedeemTokenStore((store) => store.redemptionInfo) ?? {};
  const isAdding = useConnectMetamaskStore((store) => store.walletCurrentState.addLoading);
  if (isAdding) return <LoadingWallets />;

  const { account } = metamask;
  const isConfirmed = state === UnlockState.CONFIRMED_WALLET;
  const isOffered =
    metamask.showCurrentWallet && account && !vouchers.some(({ address }) => isSameAddress(address, account));
  const removeLabel = t('chain:token_swap:btn_remove_wallet_modal');
  return (
    <View style={tw('gap-base')}>
      {vouchers.map(({ address, balance }) => (
        <View key={address} testID="connected_wallet" style={tw(row)}>
          <View style={tw('flex-1 flex-row')}>
            <AddressLink address={address} explorer={BSCSCAN_ADDRESS_URL} />
          </View>
          <TokenAmount amount={balance} />
          {!isConfirmed && (
            <IconButtonComponent.Tertiary
              icon="iconMinus"
              aria-label={`${removeLabel} ${shortenAddress(address)}`}
              onPress={() => askToRemove(() => metamask.removeWallet(address))}
            />
          )}
        </View>
      ))}
      {isOffered && (
        <View testID="current_wallet" style={tw(row)}>
          <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextDisable} className="flex-1">
            {shortenAddress(account)}
          </TextComponentV45>
          <ButtonV45.Primary useI18n type="ghost" onPress={() => showConnectGuide(metamask.sign)}>
            chain:token_swap:btn_sign
          </ButtonV45.Primary>
          <IconButtonComponent.Tertiary
            icon="iconMinus"
            aria-label={`${removeLabel} ${shortenAddress(account)}`}
            onPress={metamask.hideCurrentWalletState}
          />
        </View>
      )}
      {vouchers.length < mostWallets && !isConfirmed && (
        <TouchableFade
          role="button"
          onPress={() => showConnectGuide(metamask.connectMore)}
          style={tw('flex-row items-center justify-center gap-small min-h-11')}
        >
          <Icon icon="iconWalletUnFilled" size={24} tintColor={colorTokens.colorIconDefault} />
          <TextComponentV45 variant="bodyMMedium" useI18n>
            chain:token_swap:btn_connect_wallet
          </TextComponentV45>
        </TouchableFade>
      )}
      <TouchableFade
        role="link"
        onPress={() => void openUrl(HELP_URL_ORVE)}
        style={tw('items-center justify-center min-h-11')}
      >
        <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorNotificationBlue}>
          chain:token_swap:text_how_to_connect
        </TextComponentV45>
      </TouchableFade>
    </View>
  );
}
