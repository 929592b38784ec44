import { useState } from 'react';

import { kindWord } from '../../../locales/fillIn';
import { useLanguage, useT } from '../../../locales/i18n';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { usePlace } from '../../community/place';
import { NameField } from '../NameField';
import { EditSheet } from './EditSheet';

const sentence = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Gives a community or group another name. */
export function EditName({ place }: { place: Place }) {
  const t = useT();
  const type = kindWord(place.type, useLanguage());
  const current = usePlace(place)?.name ?? '';
  const [typed, setTyped] = useState<{ text: string; error?: string }>();
  const { text, error } = typed ?? { text: current };
  const { editGroupDetail } = useGeneralInformation.getState().actions;
  return (
    <EditSheet
      title="settings:title_edit_name"
      canSave={text !== '' && text !== current && !error}
      onSave={() => editGroupDetail(place, { name: text.trim() })}
    >
      <NameField
        testID="edit_name"
        placeholder={t('settings:text_placaholder_group_name', { type })}
        tooShort={sentence(t('settings:text_min_characters', { type }))}
        value={text}
        error={error}
        onChange={(value, problem) => setTyped({ text: value, error: problem })}
      />
    </EditSheet>
  );
}
