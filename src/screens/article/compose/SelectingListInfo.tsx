import { ScrollView, View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { Chip, type ChipProps } from '../../../baseComponents/v4.5/Chip/Chip';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';

type Chosen = string | { id?: string; name?: string; title?: string };

interface SelectingListInfoProps<Item> {
  data?: Item[];
  /** Of the keys of the chips. */
  type?: string;
  title?: TextKey;
  /** A note that helps to choose. */
  infoMessage?: string;
  isShowTitle?: boolean;
  tagProps?: Partial<ChipProps> | ((item: Item) => Partial<ChipProps>);
  onRemoveItem?: (item: Item) => void;
}

const textOf = (item: Chosen) => (typeof item === 'string' ? item : (item.name ?? item.title));
const keyOf = (item: Chosen, place: number) => (typeof item === 'string' ? place : (item.id ?? place));

/** The items chosen so far, above the list that they are chosen from. */
export function SelectingListInfo<Item extends Chosen>({
  data = [],
  type = 'info',
  title,
  infoMessage,
  isShowTitle = true,
  tagProps,
  onRemoveItem,
}: SelectingListInfoProps<Item>) {
  const t = useT();
  return (
    <View style={tw('pb-small')}>
      {Boolean(infoMessage) && (
        <View
          testID="aritcles.slecting_list_info.info_message.view"
          style={tw('flex-row items-center gap-tiny px-large pb-small')}
        >
          <Icon icon="CircleInfo" size={16} tintColor={colorTokens.colorTextDisable} />
          <TextComponentV45
            variant="bodySRegular"
            color={colorTokens.colorTextSubtitle}
            testID="aritcles.slecting_list_info.info_message.text"
          >
            {infoMessage}
          </TextComponentV45>
        </View>
      )}
      {isShowTitle && (
        <TextComponentV45
          variant="h5Medium"
          testID="aritcles.slecting_list_info.info_title"
          className="px-large"
        >
          {t(title ?? 'article:text_selecting_will_be_added_to')}
        </TextComponentV45>
      )}
      {data.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={{ flexGrow: 0 }}
          contentContainerStyle={tw('gap-small px-large pt-small')}
        >
          {data.map((item, place) => (
            <Chip
              key={`selecting_${type}_tag_${keyOf(item, place)}`}
              size="medium"
              text={textOf(item)}
              closable
              onClose={() => onRemoveItem?.(item)}
              {...(typeof tagProps === 'function' ? tagProps(item) : tagProps)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}
