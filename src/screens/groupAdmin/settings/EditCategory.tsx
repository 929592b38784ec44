import { useState } from 'react';

import { CategoryChips } from '../../../components/group/CategoryChips';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { usePlace } from '../../community/place';
import { EditSheet } from './EditSheet';

/** Changes what a community is about. */
export function EditCategory({ place }: { place: Place }) {
  const current = usePlace(place)?.categories ?? [];
  const [chosen, setChosen] = useState(current);
  const { editGroupDetail } = useGeneralInformation.getState().actions;
  return (
    <EditSheet
      title="settings:text_select_category"
      canSave={chosen.join() !== current.join()}
      onSave={() => editGroupDetail(place, { categories: chosen })}
    >
      <CategoryChips chosen={chosen} onChange={setChosen} />
    </EditSheet>
  );
}
