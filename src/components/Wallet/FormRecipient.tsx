import { useEffect, useEffectEvent } from 'react';
import {
  type FieldValues,
  type Path,
  type PathValue,
  useController,
  type UseFormReturn,
} from 'react-hook-form';
import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { TextInputV45 } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { PermissionTypes } from '../../config/permissionTypes';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { FieldSendType, SendType } from '../../store/wallet/walletConstants';
import { validateAddress } from '../../utils/walletAddress';
import { askForCamera } from '../Media/askForCamera';
import { checkAndRequestPermission } from '../Media/checkAndRequestPermission';
import { DetailRow } from './DetailRow';

interface Checked {
  recipientInfo: { address?: string; fullname?: string; avatar?: string };
  errorEstimateFee: { isError: boolean };
  errorCheckInfo: { isError: boolean };
  /** The address that the scanner has read. */
  addressScanQRCode: string;
}

interface FormRecipientProps<Fields extends FieldValues> {
  useFormData: UseFormReturn<Fields>;
  /** The result of the last check, from the store. */
  check: Checked;
  sendType: (typeof SendType)[keyof typeof SendType];
  /** Forgets what was scanned before. */
  resetAddressScan: () => void;
  /** The form differs from what was checked. */
  isStateFieldChange: boolean;
  disabled?: boolean;
}

/** The error of an unknown address, after which another check is possible. */
export const notFound = 'wallet_not_found';

/** To which address something is sent: typed, pasted or scanned. Once it is checked, whose it is. */
export function FormRecipient<Fields extends FieldValues>({
  useFormData: { control, trigger, setError, clearErrors, setValue },
  check: { recipientInfo, errorEstimateFee, errorCheckInfo, addressScanQRCode },
  sendType,
  resetAddressScan,
  isStateFieldChange,
  disabled = false,
}: FormRecipientProps<Fields>) {
  const t = useT();
  const name = FieldSendType.RECIPIENT_ADDRESS as Path<Fields>;
  const { field, fieldState } = useController({
    control,
    name,
    defaultValue: '' as PathValue<Fields, Path<Fields>>,
    rules: {
      required: t('chain:address_require'),
      validate: {
        wallet_invalid: (address: string) => validateAddress(address) || t('chain:address_invalid'),
      },
    },
  });
  const isKnown = Object.keys(recipientInfo).length > 0;
  const isNotFound = errorEstimateFee.isError && errorCheckInfo.isError && !isKnown;
  const showNotFound = useEffectEvent(() => {
    if (isNotFound) setError(name, { type: notFound, message: t('chain:text_error_wallet_not_found') });
    else clearErrors(name);
  });
  useEffect(() => showNotFound(), [isNotFound, recipientInfo]);

  const takeScanned = useEffectEvent(() => {
    if (addressScanQRCode) {
      setValue(name, addressScanQRCode as PathValue<Fields, Path<Fields>>, { shouldValidate: true });
    }
  });
  useEffect(() => takeScanned(), [addressScanQRCode]);

  const change = (text: string) => {
    field.onChange(text.trim());
    void trigger(name);
  };
  const scan = () =>
    void checkAndRequestPermission(
      PermissionTypes.Camera,
      (isGranted) => {
        if (!isGranted) return askForCamera('chain:desc_enable_camera_access');
        resetAddressScan();
        rootNavigation.navigate('scan-qr-code', { isSendToken: sendType === SendType.SEND_TOKEN });
      },
      false,
    );

  const { fullname, avatar } = recipientInfo;
  const isMember = Boolean(fullname || avatar);
  return (
    <View style={tw('gap-base')}>
      <View style={tw('flex-row items-start gap-small')}>
        <View style={tw('flex-1')}>
          <TextInputV45
            inputRef={field.ref}
            testID="form_recipient"
            label={t('chain:text_to')}
            placeholder={t('chain:placeholder_address')}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="off"
            spellCheck={false}
            autoHighlightBorder
            editable={!disabled}
            value={field.value}
            errorText={fieldState.error?.message}
            clearText={() => change('')}
            onChangeText={change}
          />
        </View>
        <TouchableFade
          testID="form_recipient.scan"
          aria-label={t('chain:scan_qr_code')}
          onPress={scan}
          style={[tw('items-center justify-center'), { width: 44, height: 44, marginTop: 25 }]}
        >
          <Image source={imageRegistry.img_scan} style={{ width: 22, height: 22 }} />
        </TouchableFade>
      </View>
      {!isStateFieldChange && isKnown && !isMember && (
        <HelperText type="warning" variant="filler" useI18n text="chain:text_warning_external_address" />
      )}
      {!isStateFieldChange && isMember && (
        <DetailRow label="chain:text_recipient">
          <View testID="form_recipient.member" style={tw('flex-row shrink items-center gap-small')}>
            <AvatarV45 customSize={20} source={avatar} />
            <TextComponentV45.BodyMMedium numberOfLines={1} className="shrink">
              {fullname}
            </TextComponentV45.BodyMMedium>
          </View>
        </DetailRow>
      )}
    </View>
  );
}
