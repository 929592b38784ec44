import { View } from 'react-native';

import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { tw } from '../../baseComponents/v4.5/tw';
import { PlaceList } from '../../components/group/PlaceList';
import { startJoiningCommunity } from '../../components/Membership/startJoin';
import { useT } from '../../locales/i18n';
import { useShallow } from '../../store/createStore';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { communityController } from '../../store/groups/communityController';
import { useModalStore } from '../../store/modalStore';
import { own } from '../../utils/own';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { CommunityGroupCard } from './CommunityGroupCard';
import { ListCommunityPlaceHolder } from './CommunityPlaceholders';
import { useDiscover } from './discoverStore';
import { CategoryFilter } from './filters/CategoryFilter';
import { Nothing } from './Nothing';
import { SectionTitle } from './SectionTitle';

const location = TrackingEventLocation.DISCOVER_COMMUNITIES;

function DiscoverCommunityItem({ id }: { id: string }) {
  const community = useCommunitiesStore((state) => state.data[id]);
  if (!community) return <View />;
  return (
    <View style={tw('px-large')}>
      <CommunityGroupCard
        item={community}
        position={location}
        onJoin={() => startJoiningCommunity(community, location)}
        onCancel={() =>
          void communityController.cancelJoinCommunity({ communityId: id, rootGroupId: community.groupId })
        }
      />
    </View>
  );
}
const drawRow = (id: string) => <DiscoverCommunityItem key={id} id={id} />;

function Filter() {
  const t = useT();
  const isActive = useDiscover((state) => state.originalSeleccedCategory !== '');
  const open = () => {
    const { originalSeleccedCategory, actions } = useDiscover.getState();
    actions.setSelectedCategory(originalSeleccedCategory);
    useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: <CategoryFilter /> });
  };
  return (
    <SectionTitle
      action={
        <IconButtonComponent.Quaternary
          icon={isActive ? 'iconFilterIsActive' : 'iconFilter'}
          aria-label={t('communities:discover.filter_communities.title')}
          testID="discover.filter"
          onPress={open}
        />
      }
    >
      communities:discover.title
    </SectionTitle>
  );
}

/** The communities that a member may join. */
export function Discover() {
  const list = useDiscover();
  // One that has been shut since is gone, and leaves no gap.
  const ids = useCommunitiesStore((state) => list.ids.filter((id) => own(state.data, id)), useShallow);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Filter />
      <PlaceList
        testID="discover_communities"
        list={{ ...list, ids }}
        renderItem={drawRow}
        onLoad={list.actions.getDiscoverCommunities}
        gap={12}
        rowHeight={148}
        placeholder={<ListCommunityPlaceHolder />}
        empty={
          <Nothing
            title="communities:empty_communities.title"
            description="communities:empty_communities.description"
          />
        }
      />
    </View>
  );
}
