import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { DateInput } from '../../../baseComponents/Input/DateInput/DateInput';
import { CheckBoxListItemWrapper } from '../../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { useT } from '../../../locales/i18n';
import { rootNavigation, screenCloser } from '../../../navigation/navigation';
import { useMenuController } from '../../../store/profile/menuController';
import { useUserProfileStore } from '../../../store/profile/userProfileStore';
import { useCommonController } from '../../../store/session/commonController';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { LocationField } from './EditLocation';
import { EditPage } from './EditPage';

/** The page below shows what the service holds now. */
function reload() {
  const { id } = useCommonController.getState().myProfile;
  if (!id) return;
  void useUserProfileStore.getState().actions.getWorkExperience(id);
  void useCommonController.getState().actions.getMyProfile({ userId: id });
}
function goBack() {
  Keyboard.dismiss();
  rootNavigation.goBack();
}
const dayStart = (date: Date) => dayjs(date).startOf('day').toISOString();

/** Lets members add a place of work, or change one. */
export function AddWorkScreen() {
  const t = useT();
  const [item] = useState(() => useMenuController.getState().selectedWorkItem);
  const [form, setForm] = useState(() => ({
    company: item?.company ?? '',
    titlePosition: item?.titlePosition ?? '',
    location: item?.location ?? '',
    description: item?.description ?? '',
    currentlyWorkHere: Boolean(item?.currentlyWorkHere),
    startDate: item?.startDate ?? null,
    endDate: item?.currentlyWorkHere ? null : (item?.endDate ?? null),
  }));
  const [isSaving, setSaving] = useState(false);
  const [today] = useState(() => new Date());
  const change = (fields: Partial<typeof form>) => setForm((now) => ({ ...now, ...fields }));

  const { company, titlePosition, location, description, currentlyWorkHere, startDate, endDate } = form;
  const areDatesValid =
    startDate !== null &&
    (currentlyWorkHere || (endDate !== null && Date.parse(startDate) < Date.parse(endDate)));
  const isTurnedAround = startDate !== null && endDate !== null && !areDatesValid;
  const toggle = () =>
    change({
      currentlyWorkHere: !currentlyWorkHere,
      endDate: currentlyWorkHere ? (item?.endDate ?? null) : null,
    });

  const save = async () => {
    const finish = screenCloser();
    const entry = {
      ...form,
      company: company.trim(),
      titlePosition: titlePosition.trim(),
      location: location.trim() || null,
      description: description.trim(),
    };
    const onDone = () => {
      reload();
      finish(goBack);
    };
    const { addWorkExperience, editWorkExperience } = useUserProfileStore.getState().actions;
    setSaving(true);
    trackEvent({ event: TrackingEvent.WORK_INFO_UPDATED, sendWithUserId: true });
    await (item ? editWorkExperience(item.id, entry, onDone) : addWorkExperience(entry, onDone));
    setSaving(false);
  };
  const dateField = {
    mode: 'date',
    placeholder: 'DD/MM/YYYY',
    maxDate: today,
    confirmTextIOS: t('common:text_ok'),
    cancelTextIOS: t('common:text_cancel'),
  } as const;
  return (
    <EditPage
      testID="add_work"
      title={item ? 'settings:text_edit_experience' : 'settings:text_add_experience'}
      save={item ? 'common:text_save' : 'common:text_add'}
      canSave={Boolean(company.trim() && titlePosition.trim() && areDatesValid)}
      isSaving={isSaving}
      onSave={() => void save()}
      onBack={() => {
        reload();
        goBack();
      }}
    >
      <TextInputV45
        testID="add_work.company"
        label={t('settings:text_work_at')}
        placeholder={t('settings:text_company')}
        helperText={t('settings:text_input_edit_info_fullname_max_64')}
        maxLength={64}
        autoHighlightBorder
        value={company}
        onChangeText={(text) => change({ company: text })}
      />
      <TextInputV45
        testID="add_work.position"
        label={t('settings:text_title_position')}
        placeholder={t('settings:text_enter_position')}
        helperText={t('settings:text_input_edit_info_fullname_max_64')}
        maxLength={64}
        autoHighlightBorder
        value={titlePosition}
        onChangeText={(text) => change({ titlePosition: text })}
      />
      <LocationField value={location} onChange={(name) => change({ location: name })} />
      <DateInput
        {...dateField}
        testID="add_work.start"
        label={t('common:text_start_date')}
        value={startDate ?? undefined}
        onConfirm={(date) => change({ startDate: dayStart(date) })}
      />
      <DateInput
        {...dateField}
        testID="add_work.end"
        label={t('common:text_end_date')}
        value={endDate ?? undefined}
        disabled={currentlyWorkHere}
        helperText={isTurnedAround ? 'settings:end_date_must_be_after_start_date' : undefined}
        onConfirm={(date) => change({ endDate: dayStart(date) })}
      />
      <RowPress onPress={toggle}>
        <CheckBoxListItemWrapper.CheckBox
          useI18n
          title="settings:text_currently_work_here"
          style={{ minHeight: 44 }}
          checkBoxProps={{ isChecked: currentlyWorkHere, onToggle: toggle }}
        />
      </RowPress>
      <TextInputV45
        testID="add_work.description"
        label={t('common:text_description')}
        placeholder={t('settings:enter_description')}
        multiline
        maxLength={255}
        autoHighlightBorder
        value={description}
        onChangeText={(text) => change({ description: text })}
      />
    </EditPage>
  );
}
