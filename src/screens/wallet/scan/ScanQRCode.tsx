import { useFocusEffect } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { columnWidth } from '../../../baseComponents/dimension';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { imagePicker } from '../../../components/Media/imagePicker';
import { PermissionTypes } from '../../../config/permissionTypes';
import { ToastType } from '../../../config/toastType';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { QrScanner, readQrCode } from '../../../platform/qrScanner';
import { showToast } from '../../../store/modalStore';
import { useSendNFTStore } from '../../../store/wallet/sendNFTStore';
import { validateAddress } from '../../../utils/walletAddress';
import { useSendTokenStore } from '../sendTokenStore';

const frameSide = columnWidth - 48;
const light = colorTokens.colorTextOnColorStatis;
const tell = (content: string) => showToast({ content, type: ToastType.ERROR });

/** Reads an address from the code that somebody else's wallet shows, or from a picture of it. */
export function ScanQRCode({ navigation, route }: ScreenProps<'scan-qr-code'>) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const [isAllowed, setAllowed] = useState<boolean>();
  /** Android shows no camera then, and an iPhone goes on waiting for one. */
  const isRefused = isAllowed === false && Platform.OS === 'android';
  /** A camera reads the same code again and again. */
  const last = useRef<string>(undefined);
  useFocusEffect(() => {
    last.current = undefined;
    void checkAndRequestPermission(PermissionTypes.Camera, setAllowed, false);
  });

  const take = (text: string | undefined) => {
    if (!navigation.isFocused()) return;
    if (!text || !validateAddress(text)) return tell('chain:qr_code_not_supported');
    const form = route.params?.isSendToken ? useSendTokenStore : useSendNFTStore;
    form.getState().actions.setAddressScanQRCode(text);
    rootNavigation.goBack();
  };
  const scan = (text: string) => {
    if (text === last.current) return;
    last.current = text;
    take(text);
  };
  const upload = () =>
    void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
      if (!isGranted) return;
      imagePicker.openPickerSingle({ mediaType: 'photo' }).then(
        ({ uri }) => readQrCode(uri).then(take, () => tell('chain:error_decode_qr_code')),
        () => undefined, // none was chosen
      );
    });
  return (
    <View testID="scan_qr_code" style={tw('flex-1 bg-neutral-90')}>
      <HeaderV45 disableInsetTop={false} useI18n headerTitle={{ title: { text: 'chain:label_send' } }} />
      <View style={tw('flex-1 items-center')}>
        {isAllowed ? (
          <QrScanner onScan={scan} style={StyleSheet.absoluteFill} />
        ) : (
          !isRefused && (
            <View style={[StyleSheet.absoluteFill, tw('items-center justify-center')]}>
              <LoadingIndicator size="large" />
            </View>
          )
        )}
        <View pointerEvents="none" style={tw('items-center gap-xLarge pt-big3')}>
          <Image source={imageRegistry.img_scan_frame} style={{ width: frameSide, height: frameSide }} />
          <TextComponentV45.BodySRegular useI18n color={light} className="text-center">
            chain:scan_recipient_qr_code
          </TextComponentV45.BodySRegular>
        </View>
        <TouchableFade
          testID="scan_qr_code.upload"
          aria-label={`${t('chain:upload')} ${t('chain:qr_code')}`}
          onPress={upload}
          style={[tw('absolute items-center'), { right: 32, bottom: bottom + 40 }]}
        >
          <Image source={imageRegistry.img_upload_qr} style={{ width: 52, height: 52 }} />
          <TextComponentV45.BodySRegular useI18n color={light}>
            chain:upload
          </TextComponentV45.BodySRegular>
          <TextComponentV45.BodySRegular useI18n color={light}>
            chain:qr_code
          </TextComponentV45.BodySRegular>
        </TouchableFade>
      </View>
    </View>
  );
}
