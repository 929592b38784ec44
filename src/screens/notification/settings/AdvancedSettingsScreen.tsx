import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Header } from '../../../baseComponents/Header/Header';
import { imageRegistry } from '../../../baseComponents/images';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { EmptyScreen } from '../../../baseComponents/List/EmptyScreen';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PlaceList } from '../../../components/group/PlaceList';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { rootNavigation } from '../../../navigation/navigation';
import { useYourCommunities } from '../../../store/groups/yourCommunitiesStore';
import { Coverable } from '../../communities/CoverLayer';
import { useAdvancedNotiSettings } from './advancedNotiSettingsStore';
import { AdvancedSettingHeader } from './AdvancedSettingHeader';
import { AdvancedSettingItem } from './AdvancedSettingItem';
import { SearchBaseView } from './SearchBaseView';
import { SettingsPlaceholder } from './SettingsPlaceholder';

const noResults = (
  <EmptyScreen source={imageRegistry.img_empty_search_post} description="common:text_search_no_results" />
);

function GroupRow({ id }: { id: string }) {
  const group = useAdvancedNotiSettings((state) => state.groupData[id]);
  const communityId = useAdvancedNotiSettings((state) => state.selectedCommunity?.id) ?? '';
  const isOn = useAdvancedNotiSettings((state) => state.communityData[communityId]?.enable === true);
  if (!group) return <View />;
  const open = () =>
    rootNavigation.navigate('advanced-settings-detail', { name: group.name ?? '', groupId: id, communityId });
  return <AdvancedSettingItem item={group} isDisabled={!isOn} onPress={open} />;
}
const drawGroup = (id: string) => <GroupRow key={id} id={id} />;

/** The groups that a search has found, or all of them before something is typed. */
function FoundGroups() {
  const found = useAdvancedNotiSettings((state) => state.searchJoinedGroups);
  const joined = useAdvancedNotiSettings((state) => state.joinedGroups);
  const { searchJoinedGroupFlat, getJoinedGroup } = useAdvancedNotiSettings((state) => state.actions);
  const isSearching = found.key.trim() !== '';
  return (
    <PlaceList
      key={found.key}
      testID="advanced_settings.found_groups"
      list={isSearching ? found : joined}
      renderItem={drawGroup}
      onLoad={() => (isSearching ? searchJoinedGroupFlat() : getJoinedGroup())}
      hasRefresh={false}
      rowHeight={64}
      placeholder={<SettingsPlaceholder />}
      empty={noResults}
    />
  );
}

function FoundCommunities({ onClose }: { onClose: () => void }) {
  const found = useAdvancedNotiSettings((state) => state.searchCommunity);
  const { searchJoinedCommunities, setSelectedCommunity } = useAdvancedNotiSettings((state) => state.actions);
  const draw = (id: string) => {
    const community = found.items[id]!;
    const choose = () => {
      onClose();
      setSelectedCommunity(community);
    };
    return <AdvancedSettingItem key={id} item={community} onPress={choose} />;
  };
  return (
    <PlaceList
      key={found.key}
      testID="advanced_settings.found_communities"
      list={found}
      renderItem={draw}
      onLoad={() => searchJoinedCommunities()}
      hasRefresh={false}
      rowHeight={64}
      placeholder={<SettingsPlaceholder />}
      empty={noResults}
    />
  );
}

/** Notifications of single communities and groups. */
export function AdvancedSettingsScreen() {
  const [search, setSearch] = useState<'community' | 'group'>();
  const { selectedCommunity, isLoading, hasFailed, joinedGroups, actions } = useAdvancedNotiSettings();
  const close = () => setSearch(undefined);
  useEffect(() => {
    void useAdvancedNotiSettings.getState().actions.openFirstCommunity();
    return () => {
      useAdvancedNotiSettings.getState().reset();
      useYourCommunities.getState().actions.clearAllComIds();
    };
  }, []);
  const choose = () => {
    void actions.searchJoinedCommunities('');
    setSearch('community');
  };
  const searchGroup = () => {
    void actions.searchJoinedGroupFlat('');
    setSearch('group');
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <Coverable isCovered={search !== undefined}>
        <Header title="notification:advanced_notifications_settings:screen_title" useI18n />
        {selectedCommunity ? (
          <PlaceList
            key={selectedCommunity.id}
            testID="advanced_settings"
            list={joinedGroups}
            renderItem={drawGroup}
            onLoad={actions.getJoinedGroup}
            rowHeight={64}
            header={<AdvancedSettingHeader onChooseCommunity={choose} onSearchGroup={searchGroup} />}
            placeholder={<SettingsPlaceholder />}
            empty={<View />}
          />
        ) : hasFailed ? (
          <LoadFailed onRetry={() => void actions.openFirstCommunity()} />
        ) : isLoading ? (
          <SettingsPlaceholder />
        ) : (
          <EmptyScreen
            source={imageRegistry.img_empty_box}
            imgStyle={{ width: 100 }}
            title="notification:notification_settings:not_joined_the_community:title"
            description="notification:notification_settings:not_joined_the_community:description"
          />
        )}
        <KeyboardSpacer />
      </Coverable>
      <SearchBaseView
        isOpen={search === 'community'}
        onClose={close}
        title="notification:advanced_notifications_settings:search_community_title"
        placeholder="notification:advanced_notifications_settings:search_placeholder"
        onSearch={(typed) => void actions.searchJoinedCommunities(typed)}
      >
        <FoundCommunities onClose={close} />
      </SearchBaseView>
      <SearchBaseView
        isOpen={search === 'group'}
        onClose={close}
        title="notification:advanced_notifications_settings:search_group_title"
        placeholder="notification:advanced_notifications_settings:search_group_placeholder"
        onSearch={(typed) => void actions.searchJoinedGroupFlat(typed)}
      >
        <FoundGroups />
      </SearchBaseView>
    </View>
  );
}
