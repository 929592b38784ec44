import { useEffect } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { CommunityGroupCardV2 } from '../../components/group/CommunityGroupCardV2';
import { PlaceList } from '../../components/group/PlaceList';
import { LoadFailed } from '../../components/List/LoadFailed';
import { rootNavigation } from '../../navigation/navigation';
import { isAwaited } from '../../store/groups/recordList';
import { useYouManage } from '../../store/groups/youManageStore';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { ListCommunityPlaceHolderV2 } from './CommunityPlaceholders';
import { Nothing } from './Nothing';
import { SectionTitle } from './SectionTitle';

function Row({ id }: { id: string }) {
  const item = useYouManage((state) => state.dataGroups.items[id]);
  return item ? (
    <CommunityGroupCardV2 item={item} position={TrackingEventLocation.MANAGED_GROUPS} />
  ) : (
    <View />
  );
}
const drawRow = (id: string) => <Row key={id} id={id} />;

const lonely = (
  <Nothing
    title="communities:you_manage.empty_community.title"
    description="communities:you_manage.empty_community.description"
    button={
      <ButtonV45.Primary useI18n icon="iconAdd" onPress={() => rootNavigation.navigate('create-community')}>
        communities:you_manage.empty_community.btn_create_community
      </ButtonV45.Primary>
    }
  />
);

function ManagedCommunities() {
  const list = useYouManage((state) => state.dataCommunities);
  const { getManagedCommunities } = useYouManage((state) => state.actions);
  const { ids, items, loading, hasFailed } = list;
  if (ids.length) {
    return ids.map((id) => (
      <CommunityGroupCardV2 key={id} item={items[id]!} position={TrackingEventLocation.MANAGED_COMMUNITIES} />
    ));
  }
  if (loading || isAwaited(list)) return <ListCommunityPlaceHolderV2 itemNumber={3} />;
  return hasFailed ? <LoadFailed isFooter onRetry={() => void getManagedCommunities()} /> : lonely;
}

/** The communities and groups that a member looks after. */
export function YouManage() {
  const { dataGroups: groups, dataCommunities: communities, actions } = useYouManage();
  const isKnown = !isAwaited(groups) && !isAwaited(communities);
  const hasNone = isKnown && !groups.ids.length && !communities.ids.length;
  const hasFailed = groups.hasFailed || communities.hasFailed;
  useEffect(() => {
    if (!useYouManage.getState().dataCommunities.ids.length) void actions.getManagedCommunities();
  }, [actions]);
  return (
    <PlaceList
      testID="you_manage"
      list={groups}
      renderItem={drawRow}
      onLoad={(isRefresh) => {
        if (isRefresh) void actions.getManagedCommunities(true);
        void actions.getManaged(isRefresh);
      }}
      header={
        hasNone && !hasFailed ? undefined : (
          <>
            <SectionTitle>communities:you_manage.title_communities</SectionTitle>
            <ManagedCommunities />
            <SectionTitle>communities:you_manage.title_groups</SectionTitle>
          </>
        )
      }
      placeholder={<ListCommunityPlaceHolderV2 isGroup />}
      empty={
        hasNone && !hasFailed ? (
          lonely
        ) : (
          <Nothing
            title="communities:you_manage.empty_group.title"
            description="communities:you_manage.empty_group.description"
          />
        )
      }
    />
  );
}
