import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { NoSearchResultsFound } from '../../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { DotBadge } from '../../../baseComponents/v4.5/Badge/DotBadge/DotBadge';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useT } from '../../../locales/i18n';
import { deviceEvents } from '../../../platform/deviceEvents';
import { type OwnedBadge, useUserBadge } from '../../../store/session/userBadge';
import { throttleByKey } from '../../../utils/throttleByKey';
import { checkIsDisabled, checkIsSelected } from './badgeSlots';
import { Grid } from './Grid';
import { OFF_TOOLTIP } from './GridItem';
import { ShowingBadges } from './ShowingBadges';

const tellScroll = throttleByKey(
  () => deviceEvents.emit(OFF_TOOLTIP),
  100,
  () => '',
);

/** Only while the choice is edited; else a press just looks at a badge. */
function choose(badge: OwnedBadge, isSelected: boolean) {
  const { isEditing, choosingBadges, actions } = useUserBadge.getState();
  if (!isEditing) return;
  if (!isSelected) actions.fillChoosingBadges(badge);
  else actions.removeChoosingBadges(choosingBadges.findIndex((chosen) => checkIsSelected([chosen], badge)));
}

const BadgeCollectionHeader = () => (
  <View
    testID="badge_collection_header.view"
    style={tw('rounded-md border border-colorBorder p-large gap-small')}
  >
    <TextComponentV45.H5SemiBold role="heading" useI18n>
      user:showing_badges:title
    </TextComponentV45.H5SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
      user:showing_badges:description
    </TextComponentV45.BodyMRegular>
    <ShowingBadges isShowEditButton />
  </View>
);

function Nothing() {
  const { loading, loadingSearch, hasFailed, totalBadges, actions } = useUserBadge();
  if (loadingSearch || (loading && !totalBadges)) {
    return <LoadingIndicator testID="badge_collection.loading_search" size="small" />;
  }
  if (totalBadges) return <NoSearchResultsFound />;
  if (hasFailed) return <LoadFailed onRetry={() => void actions.getOwnedBadges()} />;
  return (
    <EmptyState
      testID="badge_collection.empty"
      picture={<Image source={imageRegistry.img_empty_box} style={{ width: 100, height: 100 }} />}
      title="user:empty_badge_collection:title"
      description="user:empty_badge_collection:description"
    />
  );
}

/** All badges that communities have given the member. */
export function BadgeCollectionScreen() {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const groups = useUserBadge((state) => state.dataSearch);
  const total = useUserBadge((state) => state.totalBadges);
  const isKnown = useUserBadge(({ loading, hasFailed }) => total > 0 || (!loading && !hasFailed));
  /** The places beside the name may be known from the profile. */
  const arePlacesUnknown = useUserBadge((state) => state.hasFailed && !state.showingBadges.length);
  const isFull = useUserBadge((state) => state.isEditing && checkIsDisabled(state.choosingBadges));
  const { searchBadges, getOwnedBadges } = useUserBadge((state) => state.actions);
  const [text, setText] = useState('');
  useEffect(() => {
    searchBadges(''); // an earlier search may still stand there
    if (useUserBadge.getState().loading) void getOwnedBadges(); // a link may lead here first
  }, [searchBadges, getOwnedBadges]);
  const change = (next: string) => {
    setText(next);
    if (!next.trim()) searchBadges('');
  };
  const search = () => searchBadges(text);
  return (
    <View testID="badge_collection" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        useI18n
        disableInsetTop={false}
        headerTitle={{ title: { text: 'user:owned_badges:screen_title' } }}
      />
      <ScrollView
        testID="badge_collection.list_badge"
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={tellScroll}
        contentContainerStyle={[tw('p-large gap-large'), { paddingBottom: bottom + 32 }]}
      >
        {!arePlacesUnknown && <BadgeCollectionHeader />}
        <View style={tw('rounded-md border border-colorBorder p-large gap-small')}>
          <TextComponentV45.H5SemiBold role="heading">
            {t('user:owned_badges.title') + (isKnown ? ` (${total})` : '')}
          </TextComponentV45.H5SemiBold>
          <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
            user:owned_badges:description
          </TextComponentV45.BodyMRegular>
          <SearchBar
            value={text}
            placeholder={t('user:owned_badges.search_placeholder')}
            onChangeText={change}
            onBlur={search}
            onSubmitEditing={search}
          />
          {groups.map(({ id, name, badges = [], isNew = false }) => (
            <View key={id} testID="badge_collection.list_badge.item" style={tw('pt-small gap-tiny')}>
              <View style={tw('flex-row items-center gap-tiny')}>
                <TextComponentV45.BodyMSemiBold role="heading" className="shrink">
                  {`${name} (${badges.length})`}
                </TextComponentV45.BodyMSemiBold>
                {isNew && <DotBadge type="danger" />}
              </View>
              <Grid
                data={badges}
                isNew={isNew}
                shouldHideBadgeNew={isNew}
                disabled={isFull}
                onPress={choose}
              />
            </View>
          ))}
          {!groups.length && <Nothing />}
        </View>
      </ScrollView>
    </View>
  );
}
