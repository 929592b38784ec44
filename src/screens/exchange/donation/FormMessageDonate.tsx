import { useController, type UseFormReturn } from 'react-hook-form';

import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { useT } from '../../../locales/i18n';
import { FieldSendType } from '../../../store/wallet/walletConstants';
import type { DonationFields } from './donationForm';

/** The words go to the author, and are never translated. */
const DefaultMessageDonate = 'Thank you for your amazing content! Keep up the great work!';
const DefaultMessageDonateVi = 'Cảm ơn bạn đã mang đến nội dung xuất sắc! Tiếp tục phát huy nhé!';
export const defaultMessage = (language: string) =>
  language === 'en' ? DefaultMessageDonate : DefaultMessageDonateVi;

const longestMessage = 160;

interface FormMessageDonateProps {
  useFormData: UseFormReturn<DonationFields>;
  disabled: boolean;
}

/** A few words for the author. They may be left out. */
export function FormMessageDonate({ useFormData: { control }, disabled }: FormMessageDonateProps) {
  const t = useT();
  const { field } = useController({ control, name: FieldSendType.MESSAGE });
  return (
    <TextInputV45
      inputRef={field.ref}
      testID="donate.message"
      label={t('chain:donate_with_message.label_message')}
      placeholder={t('chain:donate_with_message.placeholder_message')}
      helperText={t('chain:donate_with_message.help_text_long_message')}
      autoHighlightBorder
      multiline
      maxLength={longestMessage}
      editable={!disabled}
      value={field.value}
      onChangeText={field.onChange}
    />
  );
}
