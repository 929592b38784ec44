import { useLayoutEffect } from 'react';

import type { ScreenProps } from '../../../navigation/routeParams';
import { useSelectAudienceStore } from '../../../store/content/compose/selectAudienceStore';
import { useSearchStore } from '../../../store/content/searchStore';
import { PickerFrame } from './PickerFrame';
import { SelectSingleAudience } from './SelectSingleAudience';

/** Chooses the community or group whose contents are searched. */
export function SearchFilterGroupScreen({ route }: ScreenProps<'search-filter-group'>) {
  const { searchScreenKey } = route.params;
  const stored = useSearchStore((state) => state.search[searchScreenKey]?.tempFilter?.group);
  const [group] = Object.values(useSelectAudienceStore((state) => state.selectedAudiences.groups));
  // The list empties the choice when it closes.
  useLayoutEffect(() => {
    if (stored) useSelectAudienceStore.getState().actions.setSelectedAudiences({ [stored.id]: stored });
  }, []);
  return (
    <PickerFrame
      searchScreenKey={searchScreenKey}
      title="search:select_community_group"
      hasChanged={group?.id !== stored?.id}
      onApply={() =>
        useSearchStore.getState().actions.updateTempFilterByScreenKey(searchScreenKey, {
          group,
          isSelectAllInnerGroups: Boolean(group),
        })
      }
    >
      <SelectSingleAudience />
    </PickerFrame>
  );
}
