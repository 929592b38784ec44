import { type ReactElement, type ReactNode, useEffect } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useModalStore } from '../../store/modalStore';

interface SelectionViewModalProps<Item> {
  items: Item[];
  title?: string;
  titleComponent?: ReactNode;
  renderItem: (item: Item) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  /** Closes the sheet as soon as it holds. */
  autoHideModalWhen?: () => boolean;
}

/** Lists what is chosen, in a sheet. */
export function SelectionViewModal<Item>({
  items,
  title,
  titleComponent,
  renderItem,
  keyExtractor,
  autoHideModalWhen,
}: SelectionViewModalProps<Item>) {
  const { height } = useWindowDimensions();
  const isDone = autoHideModalWhen?.() ?? false;
  useEffect(() => {
    if (isDone) useModalStore.getState().actions.hideModal();
  }, [isDone]);
  return (
    <View style={tw('px-large pb-large gap-small')}>
      {Boolean(title) && (
        <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorIconDefault}>
          {title}
        </TextComponentV45>
      )}
      {titleComponent}
      <FlatList
        data={items}
        renderItem={({ item }) => renderItem(item)}
        keyExtractor={keyExtractor}
        style={[tw('bg-colorBackgroundPrimary rounded-lg'), { maxHeight: height * 0.75 }]}
        contentContainerStyle={tw('p-small gap-small')}
      />
    </View>
  );
}
