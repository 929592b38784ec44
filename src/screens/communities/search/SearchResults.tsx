import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { withCustomShadow } from '../../../baseComponents/v4.5/Shadow/withCustomShadow';
import { CommunityGroupCardV2 } from '../../../components/group/CommunityGroupCardV2';
import { PlaceList } from '../../../components/group/PlaceList';
import { TabBar } from '../../../components/TabBar/TabBar';
import { ListCommunityPlaceHolderV2 } from '../CommunityPlaceholders';
import { nothingFound } from '../Nothing';
import { SEARCH_INDEX_TAB, useSearchCommunities } from '../searchCommunitiesStore';

const tabs = [
  { id: 'tab-1', text: 'communities:search_community.title_community' },
  { id: 'tab-2', text: 'communities:search_community.title_group' },
];
const RaisedTabBar = withCustomShadow(TabBar);

function Row({ id }: { id: string }) {
  const item = useSearchCommunities((state) => state.searchResults.items[id]);
  return item ? <CommunityGroupCardV2 item={item} /> : <View />;
}
const drawRow = (id: string) => <Row key={id} id={id} />;

/** The communities and groups that a search has found. */
export function SearchResults() {
  const { selectedIndexTab, searchResults, searchText, actions } = useSearchCommunities();
  const { width } = useWindowDimensions();
  const isOfGroups = selectedIndexTab === SEARCH_INDEX_TAB.GROUP;
  // The next search begins anew.
  useEffect(() => () => useSearchCommunities.getState().reset(), []);
  const choose = (index: number) => {
    actions.resetFilter();
    actions.setSelectedIndexTab(index);
    actions.resetSearchResults();
    void actions.searchJoinedCommunities();
  };
  return (
    <>
      <RaisedTabBar
        data={tabs}
        activeIndex={selectedIndexTab}
        isScrollToIndex={false}
        itemProps={{ style: { width: Math.min(width, 584) / 2 - 40, textAlign: 'center' } }}
        onPressItem={(_, index) => choose(index)}
      />
      <PlaceList
        key={`${selectedIndexTab} ${searchText}`}
        testID="search_communities.results"
        list={searchResults}
        renderItem={drawRow}
        onLoad={actions.searchJoinedCommunities}
        hasRefresh={false}
        placeholder={<ListCommunityPlaceHolderV2 isGroup={isOfGroups} />}
        empty={nothingFound}
      />
    </>
  );
}
