import { TrackingEventLocation } from '../../../utils/tracking/eventValues';
import { SEARCH_INDEX_TAB, useSearchCommunities } from '../searchCommunitiesStore';
import { ChipRow } from './ChipRow';
import { CategoryChips, FilterSheet, trackFilter } from './FilterSheet';

/** Narrows what the search has found. */
export function SearchFilter() {
  const { typeList, seleccedType, seleccedCategory, selectedIndexTab, actions } = useSearchCommunities();
  const isOfGroups = selectedIndexTab === SEARCH_INDEX_TAB.GROUP;
  const apply = () => {
    trackFilter(TrackingEventLocation.SEARCH_RESULT, seleccedCategory);
    actions.setOriginalSeleccedCategory(seleccedCategory);
    actions.setOriginalSeleccedType(seleccedType);
    actions.resetSearchResults();
    void actions.searchJoinedCommunities();
  };
  return (
    <FilterSheet title="communities:search_community.filter.title" onApply={apply}>
      <ChipRow
        title="communities:search_community.filter.title_type"
        choices={typeList.filter(({ key }) => !isOfGroups || key !== 'joined')}
        selected={seleccedType}
        onSelect={actions.setSelectedType}
      />
      {!isOfGroups && <CategoryChips selected={seleccedCategory} onSelect={actions.setSelectedCategory} />}
    </FilterSheet>
  );
}
