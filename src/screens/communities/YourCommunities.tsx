import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { SearchBar } from '../../baseComponents/v4.5/SearchBar/SearchBar';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { CommunityGroupCardV2 } from '../../components/group/CommunityGroupCardV2';
import { PlaceList } from '../../components/group/PlaceList';
import { useT } from '../../locales/i18n';
import { INDEX_TAB, useCommunitiesStore } from '../../store/groups/communitiesStore';
import { isAwaited } from '../../store/groups/recordList';
import { useYourCommunities } from '../../store/groups/yourCommunitiesStore';
import { useYourPins } from '../../store/groups/yourPinsStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { ListCommunityPlaceHolderV2 } from './CommunityPlaceholders';
import { Nothing, nothingFound } from './Nothing';
import { SectionTitle } from './SectionTitle';
import { useTypedSearch } from './useTypedSearch';
import { YourPins } from './YourPins';

function pin(communityId: string) {
  trackEvent({ event: TrackingEvent.COMMUNITY_PINNED_UNPINNED, properties: { state: 'pinned' } });
  return useYourPins.getState().actions.pinCommunity({ communityId, isPinned: true });
}

function Row({ id, isEdit }: { id: string; isEdit?: boolean }) {
  const item = useYourCommunities((state) => state.items[id]);
  if (!item) return <View />;
  return (
    <CommunityGroupCardV2
      item={item}
      isShowIconPin={isEdit}
      onPressIconPin={pin}
      position={TrackingEventLocation.YOUR_COMMUNITIES}
    />
  );
}
function FoundRow({ id }: { id: string }) {
  const item = useYourPins((state) => state.searchJoinedCommunity.items[id]);
  return item ? <CommunityGroupCardV2 item={item} isShowIconPin onPressIconPin={pin} /> : <View />;
}
const drawRow = (id: string) => <Row key={id} id={id} />;
const drawEditedRow = (id: string) => <Row key={id} id={id} isEdit />;
const drawFoundRow = (id: string) => <FoundRow key={id} id={id} />;

/** Looks for communities to pin. */
function SearchJoinedCommunity() {
  const t = useT();
  const searchText = useYourPins((state) => state.searchJoinedCommunity.searchText);
  const search = useTypedSearch((text) => {
    const { resetSearchJoinedCommunity, setSearchText, searchJoinedCommunity } =
      useYourPins.getState().actions;
    resetSearchJoinedCommunity();
    setSearchText(text);
    if (text.trim()) void searchJoinedCommunity({ key: text });
  }, TrackingEventLocation.YOUR_COMMUNITIES);
  return (
    <View style={tw('px-large pb-small bg-colorBackgroundPrimary')}>
      <SearchBar
        value={searchText}
        placeholder={t('communities:your_pins.search_placeholder')}
        onChangeText={search}
      />
    </View>
  );
}

function Discover() {
  const discover = () => {
    useYourPins.getState().actions.setIsEdit(false);
    useCommunitiesStore.getState().actions.setSelectedIndex(INDEX_TAB.DISCOVER);
  };
  return (
    <ButtonV45.Primary useI18n icon="iconDiscover" onPress={discover}>
      communities:text_discover
    </ButtonV45.Primary>
  );
}

const nothing = (
  <Nothing
    title="communities:empty_communities.title"
    description="communities:empty_communities.description"
    button={<Discover />}
  />
);

/** The communities that a member has joined, below the pinned ones. With `isEdit` they can be pinned. */
export function YourCommunities({ isEdit = false }: { isEdit?: boolean }) {
  const list = useYourCommunities();
  const found = useYourPins((state) => state.searchJoinedCommunity);
  const hasPins = useYourPins((state) => state.yourPins.ids.length > 0);
  const isLoadingPins = useYourPins((state) => state.loading);
  const isSearching = isEdit && found.searchText.trim() !== '';

  const load = (isRefreshing = false) => {
    const { loading, actions } = useYourPins.getState();
    if (isRefreshing || (!list.ids.length && !loading)) {
      void actions.getPinsCommunity(hasPins || isRefreshing);
    }
    void list.actions.getYourCommunities({ isRefreshing });
  };
  const searchOn = () => void useYourPins.getState().actions.searchJoinedCommunity({ key: found.searchText });

  const isThere = hasPins || isLoadingPins || list.ids.length > 0 || isAwaited(list);
  const header = (
    <>
      <YourPins isEdit={isEdit} />
      <SectionTitle>communities:all_communities.text_all_communities</SectionTitle>
      {isEdit && <SearchJoinedCommunity />}
      {isSearching && (
        <View style={tw('px-large py-small bg-colorBackgroundPrimary')}>
          <TextComponentV45 useI18n variant="bodyMMedium" color={colorTokens.colorTextDisable}>
            common:text_search_results
          </TextComponentV45>
        </View>
      )}
    </>
  );
  return (
    <PlaceList
      testID={isEdit ? 'your_communities.edit' : 'your_communities'}
      list={isSearching ? found : list}
      renderItem={isSearching ? drawFoundRow : isEdit ? drawEditedRow : drawRow}
      onLoad={isSearching ? searchOn : load}
      hasRefresh={!isSearching}
      header={isThere ? header : undefined}
      placeholder={<ListCommunityPlaceHolderV2 />}
      empty={isSearching ? nothingFound : nothing}
    />
  );
}
