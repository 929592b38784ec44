import { useState } from 'react';

import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { useT } from '../../../locales/i18n';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { usePlace } from '../../community/place';
import { EditSheet } from './EditSheet';

/** Changes what a community or group tells about itself. */
export function EditDescription({ place }: { place: Place }) {
  const t = useT();
  const current = usePlace(place)?.description ?? '';
  const [typed, setTyped] = useState<string>();
  const text = typed ?? current;
  const { editGroupDetail } = useGeneralInformation.getState().actions;
  return (
    <EditSheet
      title="settings:title_edit_description"
      canSave={text !== current}
      onSave={() => editGroupDetail(place, { description: text.trim() || null })}
    >
      <TextInputV45
        testID="edit_description"
        placeholder={t(
          place.type === 'community'
            ? 'groups:text_tell_people_about_your_community'
            : 'groups:text_tell_people_about_your_group',
        )}
        multiline
        maxLength={255}
        autoHighlightBorder
        value={text}
        onChangeText={setTyped}
      />
    </EditSheet>
  );
}
