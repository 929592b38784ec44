import { useEffect } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ToastType } from '../../../config/toastType';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { walletRouteNames } from '../../../navigation/routeNames';
import { currentModal } from '../../../store/currentModal';
import { showToast, useModalStore } from '../../../store/modalStore';
import { getOutsideWallet } from './outsideWallet';
import { useOutsideWallet } from './useOutsideWallet';

const Party = ({ icon }: { icon: string }) => (
  <View
    style={[
      tw('size-20 rounded-full items-center justify-center bg-colorBackgroundPrimary'),
      { boxShadow: '0 2px 12px rgba(12, 13, 14, 0.12)' },
    ]}
  >
    <Icon icon={icon} size={48} />
  </View>
);

const GuideStep = ({ icon, text }: { icon: string; text: TextKey }) => (
  <View style={tw('flex-row items-center gap-base')}>
    <View style={tw('size-8 rounded-full items-center justify-center bg-colorBackgroundStateActiveBlue')}>
      <Icon icon={icon} size={16} tintColor={colorTokens.colorIconBlue} />
    </View>
    <TextComponentV45 variant="bodyMRegular" useI18n className="flex-1">
      {text}
    </TextComponentV45>
  </View>
);

/** Tells what is about to happen in the wallet app, before it comes to the front. */
export function ConnectMetamaskModal({ onPress }: { onPress?: () => unknown }) {
  const { isReady } = useOutsideWallet();
  useEffect(() => {
    const close = currentModal();
    getOutsideWallet().catch(() => {
      if (close()) showToast({ content: 'common:text_error_message', type: ToastType.ERROR });
    });
  }, []);
  if (!isReady) {
    return (
      <View style={[{ height: 456 }, tw('items-center justify-center')]}>
        <LoadingIndicator />
      </View>
    );
  }
  const goOn = () => {
    onPress?.();
    useModalStore.getState().actions.hideModal();
    rootNavigation.navigate(walletRouteNames.connectMetamask);
  };
  return (
    <View testID="connect_metamask_guide" style={tw('px-large pb-large gap-large')}>
      <View style={tw('flex-row items-center justify-center gap-base pt-small')}>
        <Party icon="iconQavTokenPng" />
        <Icon icon="iconLink" size={24} tintColor={colorTokens.colorIconDefault} />
        <Party icon="iconMetamask" />
      </View>
      <TextComponentV45
        variant="bodyMRegular"
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="text-center"
      >
        chain:token_swap:title_guide_connect_metamask
      </TextComponentV45>
      <GuideStep icon="iconWalletUnFilled" text="chain:token_swap:text_guide_connect_metamask_1" />
      <GuideStep icon="iconPen" text="chain:token_swap:text_guide_connect_metamask_2" />
      <DividerV45 />
      <View style={tw('flex-row gap-small p-base rounded-lg bg-colorNotificationBlueShade')}>
        <Icon icon="iconAlertSystemInfo" size={20} tintColor={colorTokens.colorNotificationBlue} />
        <TextComponentV45
          variant="bodyMRegular"
          useI18n
          color={colorTokens.colorTextBodyBlue}
          className="flex-1"
        >
          chain:token_swap:text_guide_connect_metamask_3
        </TextComponentV45>
      </View>
      <ButtonV45.Primary useI18n size="xLarge" onPress={goOn}>
        chain:token_swap:btn_connect_metamask
      </ButtonV45.Primary>
    </View>
  );
}

/** `onPress` asks the wallet app, once the member goes on. */
export const showConnectGuide = (onPress: () => unknown) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    ContentComponent: <ConnectMetamaskModal onPress={onPress} />,
  });
