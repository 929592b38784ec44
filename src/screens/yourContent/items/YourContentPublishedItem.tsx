import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import { ItemCard, useItem } from './ItemCard';
import { PostedTo } from './ItemPlaces';
import { useItemActions } from './useItemActions';

export function YourContentPublishedItem({ contentId }: { contentId: string }) {
  const spoken = useSpoken();
  const data = useItem(contentId);
  const { openMenu, navigateToContentDetail } = useItemActions(data);
  return (
    <ItemCard
      data={data}
      onPress={navigateToContentDetail}
      header={
        <View style={tw('flex-row items-center gap-small pl-large pr-small py-small')}>
          <PostedTo content={data} />
          <IconButtonComponent.Quaternary
            icon="iconEllipsisVertical"
            aria-label={spoken('more')}
            onPress={openMenu}
            className="ml-auto"
          />
        </View>
      }
    />
  );
}
