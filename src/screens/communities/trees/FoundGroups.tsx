import type { ReactElement } from 'react';
import { View } from 'react-native';

import type { GroupRecord } from '../../../api/groupTypes';
import { tw } from '../../../baseComponents/v4.5/tw';
import { GroupItem } from '../../../components/group/GroupItem';
import { openPlace } from '../../../components/group/openPlace';
import { PlaceList } from '../../../components/group/PlaceList';
import type { RecordList } from '../../../store/groups/recordList';
import { ListCommunityPlaceHolderV2 } from '../CommunityPlaceholders';
import { nothingFound } from '../Nothing';

interface FoundGroupsProps {
  found: RecordList<GroupRecord>;
  onLoadMore: () => void;
  /** For the statistics. */
  position: string;
  footer?: ReactElement;
}

/** The groups that a search within a community has found. */
export function FoundGroups({ found, onLoadMore, position, footer }: FoundGroupsProps) {
  const { items } = found;
  const drawRow = (id: string) => (
    <View style={tw('px-large py-small')}>
      <GroupItem item={items[id]!} isShowIconDot onPress={(item) => openPlace(item, position)} />
    </View>
  );
  return (
    <PlaceList
      testID="found_groups"
      list={found}
      renderItem={drawRow}
      onLoad={onLoadMore}
      hasRefresh={false}
      rowHeight={56}
      placeholder={<ListCommunityPlaceHolderV2 pictureSize={40} />}
      empty={nothingFound}
      footer={footer}
    />
  );
}
