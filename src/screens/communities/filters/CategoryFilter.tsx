import { TrackingEventLocation } from '../../../utils/tracking/eventValues';
import { useDiscover } from '../discoverStore';
import { CategoryChips, FilterSheet, trackFilter } from './FilterSheet';

/** Narrows the communities to discover to one category. */
export function CategoryFilter() {
  const selected = useDiscover((state) => state.seleccedCategory);
  const { setSelectedCategory, setOriginalSeleccedCategory, getDiscoverCommunities } = useDiscover(
    (state) => state.actions,
  );
  const apply = () => {
    trackFilter(TrackingEventLocation.DISCOVER, selected);
    setOriginalSeleccedCategory(selected);
    void getDiscoverCommunities(true);
  };
  return (
    <FilterSheet title="communities:discover.filter_communities.title" onApply={apply}>
      <CategoryChips selected={selected} onSelect={setSelectedCategory} />
    </FilterSheet>
  );
}
