import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '../../baseComponents/Button/Button';
import { Icon } from '../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { isGroup } from '../../store/groups/isGroup';
import { openPlace, type Place } from './openPlace';
import { Name } from './PlaceName';

interface CommunityGroupCardV2Props {
  item: Place;
  /** Shows that the row can be dragged. */
  isReorder?: boolean;
  isShowIconPin?: boolean;
  isActiveIconPin?: boolean;
  onPressIconPin?: (id: string) => Promise<unknown>;
  /** For the statistics: the list that the row is in, and its place among the pins. */
  position?: string;
  indexInYourPins?: number;
}

const Face = ({ item }: { item: Place }) => (
  <>
    <AvatarV45 variant="xLarge" isCircle={false} source={item.icon} />
    <View style={tw('flex-1 ml-small', isGroup(item) && 'self-start')}>
      {isGroup(item) ? (
        <>
          <Name type="group" name={item.community?.name} isLinkedNft={item.community?.isLinkedNft} />
          <TextComponentV45 variant="bodyMMedium" numberOfLines={2}>
            {item.name}
          </TextComponentV45>
        </>
      ) : (
        <Name name={item.name} isLinkedNft={item.isLinkedNft} />
      )}
    </View>
  </>
);

function PinButton({ item, isActiveIconPin = false, onPressIconPin }: CommunityGroupCardV2Props) {
  const spoken = useSpoken();
  const [isBusy, setBusy] = useState(false);
  const press = async () => {
    setBusy(true);
    await onPressIconPin?.(item.id);
    setBusy(false);
  };
  const look = isActiveIconPin
    ? ({ variant: 'secondary', type: 'ghost', icon: 'iconPinUnpin' } as const)
    : ({ variant: 'tertiary', icon: 'iconPinOutlined' } as const);
  return (
    <IconButtonComponent
      {...look}
      testID="community_group_card.pin"
      aria-label={`${spoken(isActiveIconPin ? 'unpin' : 'pin')} ${item.name}`}
      loading={isBusy}
      onPress={() => void press()}
    />
  );
}

/** A community or group as a row: it opens the place, or is pinned, or dragged. */
export function CommunityGroupCardV2(props: CommunityGroupCardV2Props) {
  const { item, isReorder, isShowIconPin, position, indexInYourPins = -1 } = props;
  const line = tw('w-full flex-row items-center px-large py-small bg-colorBackgroundPrimary');
  if (isReorder) {
    return (
      <View style={line}>
        <Icon icon="iconDraggableVertical" size={20} tintColor={colorTokens.colorIconDefault} />
        <View style={tw('w-small')} />
        <Face item={item} />
      </View>
    );
  }
  if (isShowIconPin) {
    return (
      <View style={line}>
        <Face item={item} />
        <View style={tw('w-small')} />
        <PinButton {...props} />
      </View>
    );
  }
  const order = indexInYourPins >= 0 ? indexInYourPins + 1 : null;
  return (
    <Button testID="community_group_card" onPress={() => openPlace(item, position, order)} style={line}>
      <Face item={item} />
    </Button>
  );
}
