import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { type OwnedBadge, useUserBadge } from '../../../store/session/userBadge';
import { cellWidth, columnsIn } from './badgeSlots';
import { GridItem } from './GridItem';

interface GridProps {
  data?: readonly OwnedBadge[];
  /** All of them are new: to see them here is to look at them. */
  isNew?: boolean;
  disabled?: boolean;
  shouldHideBadgeNew?: boolean;
  onPress: (badge: OwnedBadge, isSelected: boolean) => void;
}

export function Grid({ data = [], isNew = false, ...rest }: GridProps) {
  const { markNewBadgeInCommunity } = useUserBadge((state) => state.actions);
  useEffect(() => {
    if (isNew) void markNewBadgeInCommunity(data);
  }, [isNew, data, markNewBadgeInCommunity]);
  const columns = columnsIn(useWindowDimensions().width);
  if (!data.length) return null;
  return (
    <View
      testID="badge_collection.list_badges"
      style={[tw('flex-row flex-wrap self-center pb-small'), { width: columns * cellWidth }]}
    >
      {data.map(({ id }) => (
        <GridItem key={`badge_collection.${id}`} id={id} {...rest} />
      ))}
    </View>
  );
}
