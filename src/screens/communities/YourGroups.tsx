import { View } from 'react-native';

import { CommunityGroupCardV2 } from '../../components/group/CommunityGroupCardV2';
import { PlaceList } from '../../components/group/PlaceList';
import { isAwaited } from '../../store/groups/recordList';
import { useYourGroups } from '../../store/groups/yourGroupsStore';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { ListCommunityPlaceHolderV2 } from './CommunityPlaceholders';
import { Nothing } from './Nothing';
import { SectionTitle } from './SectionTitle';

function Row({ id }: { id: string }) {
  const item = useYourGroups((state) => state.items[id]);
  return item ? (
    <CommunityGroupCardV2 item={item} position={TrackingEventLocation.YOUR_ALL_GROUPS} />
  ) : (
    <View />
  );
}
const drawRow = (id: string) => <Row key={id} id={id} />;

/** The groups that a member has joined, in whatever community. */
export function YourGroups() {
  const list = useYourGroups();
  const hasHeader = list.ids.length > 0 || isAwaited(list);
  return (
    <PlaceList
      testID="your_groups"
      list={list}
      renderItem={drawRow}
      onLoad={list.actions.getYourGroups}
      header={hasHeader ? <SectionTitle>communities:your_groups.title</SectionTitle> : undefined}
      placeholder={<ListCommunityPlaceHolderV2 isGroup />}
      empty={
        <Nothing
          title="communities:your_groups.empty.title"
          description="communities:your_groups.empty.description"
        />
      }
    />
  );
}
