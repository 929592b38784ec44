import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { DateInput } from '../../../baseComponents/Input/DateInput/DateInput';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { askToLeave, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useMenuController } from '../../../store/profile/menuController';
import { useCommonController } from '../../../store/session/commonController';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { dayOf, GENDER_STATUS, RELATIONSHIP_STATUS } from '../about/profileTexts';
import { OwnProfile } from '../OwnProfile';
import { EditPage } from './EditPage';
import { checkFullName } from './fullNameRules';
import { LanguageOptionMenu } from './LanguageOptionMenu';
import { OptionField } from './OptionMenu';

const leastAge = 8;
const maxBirthday = () => dayjs().subtract(leastAge, 'year').startOf('day').toDate();

const askToDiscard = (leave: () => void) =>
  askToLeave({
    isDismissible: false,
    title: 'common:label_discard_changes',
    content: 'common:text_not_saved_changes_warning',
    confirmLabel: 'common:btn_discard',
    onConfirm: leave,
  });

function BasicInfoForm() {
  const t = useT();
  const profile = useCommonController((state) => state.myProfile);
  const { id, isVerified } = profile;
  const [stored] = useState(() => ({
    fullname: profile.fullname ?? '',
    gender: profile.gender ?? undefined,
    birthday: dayOf(profile.birthday) || undefined,
    language: profile.language ?? [],
    relationshipStatus: profile.relationshipStatus ?? undefined,
  }));
  const [form, setForm] = useState(stored);
  const [nameError, setNameError] = useState<TextKey>();
  const [isSaving, setSaving] = useState(false);
  const change = (fields: Partial<typeof form>) => setForm((now) => ({ ...now, ...fields }));
  const changeName = (fullname: string) => {
    change({ fullname });
    setNameError(checkFullName(fullname, nameError));
  };

  const hasChanged = JSON.stringify(form) !== JSON.stringify(stored);
  const canSave = hasChanged && form.fullname.trim() !== '' && !nameError;
  const verified = isVerified ? 'settings:text_profile_is_verified' : undefined;

  const finish = useLeaveQuestion(canSave, askToDiscard);
  const goBack = () => {
    Keyboard.dismiss();
    rootNavigation.goBack();
  };
  const save = async () => {
    setSaving(true);
    trackEvent({ event: TrackingEvent.BASIC_INFO_UPDATED, sendWithUserId: true });
    await useMenuController.getState().actions.editMyProfile({
      isVerified,
      data: { id, ...form, fullname: form.fullname.trim() },
      callback: () => finish(),
    });
    setSaving(false);
  };
  return (
    <EditPage
      testID="edit_basic_info"
      title="settings:title_edit_basic_info"
      canSave={canSave}
      isSaving={isSaving}
      onSave={() => void save()}
      onBack={goBack}
    >
      <TextInputV45
        testID="edit_basic_info.name"
        label={t('settings:title_name')}
        required
        placeholder={t('settings:enter_name')}
        maxLength={64}
        autoHighlightBorder
        autoComplete="name"
        editable={!isVerified}
        value={form.fullname}
        errorText={nameError && t(nameError)}
        helperText={t(verified ?? 'settings:text_input_edit_info_fullname_max_64')}
        clearText={isVerified ? undefined : () => changeName('')}
        onChangeText={changeName}
      />
      <OptionField
        testID="edit_basic_info.gender"
        label="settings:title_gender"
        title="settings:select_gender"
        options={GENDER_STATUS}
        value={form.gender}
        helperText={verified}
        disabled={isVerified}
        onItemPress={(gender) => change({ gender })}
      />
      <DateInput
        testID="edit_basic_info.birthday"
        mode="date"
        label={t('settings:title_birthday')}
        placeholder="DD/MM/YYYY"
        value={form.birthday}
        maxDate={maxBirthday()}
        disabled={isVerified}
        helperText={verified}
        confirmTextIOS={t('common:text_ok')}
        cancelTextIOS={t('common:text_cancel')}
        onConfirm={(date) => change({ birthday: dayjs(date).format('YYYY-MM-DD') })}
      />
      <LanguageOptionMenu
        selectedLanguages={form.language}
        onChangeLanguages={(language) => change({ language })}
      />
      <OptionField
        testID="edit_basic_info.relationship"
        label="settings:title_relationship_status"
        title="settings:select_relationship"
        options={RELATIONSHIP_STATUS}
        value={form.relationshipStatus}
        onItemPress={(relationshipStatus) => change({ relationshipStatus })}
      />
    </EditPage>
  );
}

/** Lets members change their name, gender, birthday, languages and relationship. */
export const EditBasicInfoScreen = () => <OwnProfile Page={BasicInfoForm} />;
