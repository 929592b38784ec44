import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { useT } from '../../../locales/i18n';
import { rootNavigation, screenCloser } from '../../../navigation/navigation';
import { useMenuController } from '../../../store/profile/menuController';
import { useCommonController } from '../../../store/session/commonController';
import { phoneNumberRegex } from '../../../utils/regexes';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { OwnProfile } from '../OwnProfile';
import { LocationField } from './EditLocation';
import { EditPage } from './EditPage';
import { EditPhoneNumber } from './EditPhoneNumber';

const usualCountry = '+84';
const shortestPhone = 7;

function goBack() {
  Keyboard.dismiss();
  rootNavigation.goBack();
}

function ContactForm() {
  const t = useT();
  const profile = useCommonController((state) => state.myProfile);
  const refusal = useMenuController((state) => state.editContactError);
  const { id, email, primaryId } = profile;
  const [stored] = useState(() => ({
    phone: profile.phone ?? '',
    countryCode: profile.countryCode || usualCountry,
    city: profile.city ?? undefined,
  }));
  const [form, setForm] = useState(stored);
  const [isSaving, setSaving] = useState(false);
  const { setEditContactError, editMyProfile } = useMenuController.getState().actions;
  useEffect(() => () => setEditContactError(''), [setEditContactError]);

  const phone = form.phone.trim();
  const isWrong = phone !== '' && !phoneNumberRegex.test(phone);
  const phoneError = isWrong ? t('settings:text_wrong_phone_number_format') : refusal;
  const isPhoneWhole = phone === '' || phone === stored.phone || phone.length >= shortestPhone;
  const hasChanged = JSON.stringify(form) !== JSON.stringify(stored);

  const save = async () => {
    const finish = screenCloser();
    setSaving(true);
    trackEvent({ event: TrackingEvent.CONTACT_INFO_UPDATED, sendWithUserId: true });
    await editMyProfile({
      data: {
        id,
        phone: phone || null,
        countryCode: phone ? form.countryCode : null,
        city: form.city,
      },
      callback: () => finish(goBack),
    });
    setSaving(false);
  };
  return (
    <EditPage
      testID="edit_contact"
      title="settings:title_edit_contact"
      canSave={hasChanged && isPhoneWhole && !phoneError}
      isSaving={isSaving}
      onSave={() => void save()}
      onBack={goBack}
    >
      {!primaryId && (
        <TextInputV45
          label={t('settings:title_email')}
          editable={false}
          value={email || t('common:text_not_set')}
        />
      )}
      <EditPhoneNumber
        countryCode={form.countryCode}
        onChangeCountryCode={(countryCode) => {
          setEditContactError(''); // with another code it is another number
          setForm({ ...form, countryCode });
        }}
        phoneNumber={form.phone}
        onChangePhoneNumber={(text) => {
          setEditContactError('');
          setForm({ ...form, phone: text });
        }}
        errorText={phoneError || undefined}
      />
      <LocationField value={form.city} onChange={(city) => setForm({ ...form, city })} />
    </EditPage>
  );
}

/** Lets members change their phone number and city. */
export const EditContactScreen = () => <OwnProfile Page={ContactForm} />;
