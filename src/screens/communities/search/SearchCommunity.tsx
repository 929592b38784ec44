import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { HeaderActionType } from '../../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { TrackingEventLocation } from '../../../utils/tracking/eventValues';
import { CoverLayer } from '../CoverLayer';
import { SearchFilter } from '../filters/SearchFilter';
import { useSearchCommunities } from '../searchCommunitiesStore';
import { useTypedSearch } from '../useTypedSearch';
import { SearchResults } from './SearchResults';

function FilterButton() {
  const t = useT();
  const isActive = useSearchCommunities(
    (state) => state.originalSeleccedType !== '' || state.originalSeleccedCategory !== '',
  );
  const open = () => {
    const { originalSeleccedType, originalSeleccedCategory, actions } = useSearchCommunities.getState();
    actions.setSelectedType(originalSeleccedType);
    actions.setSelectedCategory(originalSeleccedCategory);
    useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: <SearchFilter /> });
  };
  return (
    <IconButtonComponent.Quaternary
      icon={isActive ? 'iconFilterIsActive' : 'iconFilter'}
      aria-label={t('communities:search_community.filter.title')}
      testID="search_communities.filter"
      onPress={open}
    />
  );
}

function search(text: string) {
  const { resetSearchResults, setSearchText, searchJoinedCommunities } =
    useSearchCommunities.getState().actions;
  resetSearchResults();
  setSearchText(text);
  if (text) void searchJoinedCommunities();
}

function Search({ onClose }: { onClose: () => void }) {
  const t = useT();
  const searchText = useSearchCommunities((state) => state.searchText);
  const change = useTypedSearch(search, TrackingEventLocation.YOUR_COMMUNITIES);
  const isSearching = searchText !== '';
  return (
    <>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={!isSearching}
        leftAction={[{ type: HeaderActionType.BACK, onPress: onClose }]}
        useI18n
        headerTitle={{ title: { text: 'communities:search_community.title' } }}
        searchBarShown
        searchBarProps={{
          value: searchText,
          placeholder: t('communities:text_search_communities'),
          onChangeText: change,
          rightComponent: isSearching && <FilterButton />,
        }}
      />
      <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
        {isSearching ? (
          <SearchResults />
        ) : (
          <TextComponentV45 variant="bodyMRegular" useI18n className="text-center py-large">
            communities:search_community.text_you_have_no_recent_search_here
          </TextComponentV45>
        )}
      </View>
      <KeyboardSpacer avoidInsetsBottom />
    </>
  );
}

/** The search for communities and groups, over the whole page. */
export const SearchCommunity = ({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) => (
  <CoverLayer isOpen={isOpen} onClose={onClose}>
    <Search onClose={onClose} />
  </CoverLayer>
);
