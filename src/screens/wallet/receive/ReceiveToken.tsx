import { useRef } from 'react';
import { Platform, View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PageScroll } from '../../../components/frame/PageScroll';
import { downloadImage } from '../../../components/Media/downloadImage';
import { useSpoken } from '../../../locales/spoken';
import { copyPictureData } from '../../../platform/clipboard';
import { QrCode, type QrCodeHandle } from '../../../platform/qrCode';
import { copyAndTell } from '../../../store/copyAndTell';
import { showToast } from '../../../store/modalStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { TrackingEventWalletReceiveMethod } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const track = (method: string) =>
  trackEvent({ event: TrackingEventChain.RECEIVE_METHOD_PERFORMED, properties: { method } });

/** Points, with the light that a code needs around it. */
const [side, margin] = [268, 16];

function QRCodeWalletAddress({ address }: { address: string }) {
  const code = useRef<QrCodeHandle>(null);
  const copy = async () => {
    track(TrackingEventWalletReceiveMethod.COPY_QR);
    const picture = await code.current?.toPicture();
    if (picture && (await copyPictureData(picture))) showToast({ content: 'common:text_copied' });
  };
  const download = async () => {
    track(TrackingEventWalletReceiveMethod.DOWNLOAD_QR);
    downloadImage(await code.current?.toPicture());
  };
  return (
    <View style={tw('items-center gap-large')}>
      <View style={tw('items-center gap-tiny')}>
        <TextComponentV45.H5SemiBold useI18n role="heading">
          chain:scan_qr_code
        </TextComponentV45.H5SemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
          chain:please_scan_qr_code_get_wallet_address
        </TextComponentV45.BodyMRegular>
      </View>
      <View
        testID="receive_token.code"
        style={[
          tw('items-center justify-center border border-colorBorder rounded-lg bg-white'),
          { width: 282, height: 282 },
        ]}
      >
        <QrCode
          ref={code}
          value={address}
          size={side}
          margin={margin}
          logo={imageRegistry.qav_logo_circle}
          logoSize={60}
        />
      </View>
      <View style={[tw('flex-row justify-center gap-base'), { width: 282 }]}>
        {Platform.OS === 'ios' && (
          <ButtonV45.Tertiary
            icon="iconCopyAddress"
            size="large"
            useI18n
            style={tw('flex-1')}
            onPress={() => void copy()}
          >
            common:btn_copy
          </ButtonV45.Tertiary>
        )}
        <ButtonV45.Tertiary
          testID="receive_token.download"
          icon="iconDownload"
          size="large"
          useI18n
          style={Platform.OS === 'ios' ? tw('flex-1') : undefined}
          onPress={() => void download()}
        >
          common:text_download
        </ButtonV45.Tertiary>
      </View>
    </View>
  );
}

function WalletAddress({ address }: { address: string }) {
  const spoken = useSpoken();
  const rule = <View style={[tw('flex-1 bg-colorBorder'), { height: 1 }]} />;
  const copy = () => {
    track(TrackingEventWalletReceiveMethod.COPY_ADDRESS);
    void copyAndTell(address, { content: 'chain:copied_address_to_clipboard' });
  };
  return (
    <View style={tw('gap-large')}>
      <View style={tw('flex-row items-center gap-base')}>
        {rule}
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          chain:or_copy_the_wallet_address
        </TextComponentV45.BodyMRegular>
        {rule}
      </View>
      <View style={tw('flex-row items-center gap-small rounded-base border border-colorBorder pl-large')}>
        <View style={tw('flex-1 py-base')}>
          <TextComponentV45.BodyMMedium testID="receive_token.address">
            {address}
          </TextComponentV45.BodyMMedium>
        </View>
        <ButtonV45
          testID="receive_token.copy"
          aria-label={spoken('copyAddress')}
          hitSlop={10}
          onPress={copy}
          className="items-center justify-center"
          style={{ width: 48, height: 48 }}
        >
          <Icon icon="iconCopyAddress" size={24} tintColor={colorTokens.colorIconDefault} />
        </ButtonV45>
      </View>
    </View>
  );
}

/** Hands out the wallet's address, as a code or as text. */
export function ReceiveToken() {
  const address = useWalletStore((state) => state.wallet.data.smartAccountAddress);
  return (
    <View testID="receive_token" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45 disableInsetTop={false} useI18n headerTitle={{ title: { text: 'chain:label_receive' } }} />
      {address && (
        <PageScroll contentContainerStyle={tw('p-large gap-xLarge')}>
          <QRCodeWalletAddress address={address} />
          <WalletAddress address={address} />
        </PageScroll>
      )}
    </View>
  );
}
