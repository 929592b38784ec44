import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { cx } from '../../baseComponents/v4.5/tw';
import { formatNumberWithZeroPrefix } from '../../utils/formatNumberWithZeroPrefix';
import { openContent } from '../Content/openContent';
import { trackContentRead } from '../Content/trackContentRead';

export type SeriesEntry = NonNullable<ContentRecord['items']>[number];

/** A post has no title: its first sentence stands for it. */
export function getTitlePostItemInSeries(text = '') {
  const [sentence = ''] = /^[\s\S]*?(?:\.(?=\s|$)|(?=\n)|$)/.exec(text.trim()) ?? [];
  return sentence.replaceAll(/\s+/g, ' ').trim();
}

const openItem = ({ id, type }: SeriesEntry) => {
  openContent({ id, type: type === 'ARTICLE' ? 'ARTICLE' : 'POST' });
  trackContentRead(type === 'ARTICLE' ? 'ARTICLE' : 'POST', 'SERIES_ITEM');
};

interface SeriesContentItemProps {
  /** The first is 1. */
  index: number;
  item: SeriesEntry;
  isActive?: boolean;
  onItemPress?: (item: SeriesEntry) => void;
}

/** One content of a series. */
export function SeriesContentItem({
  index,
  item,
  isActive = false,
  onItemPress = openItem,
}: SeriesContentItemProps) {
  const title = item.type === 'ARTICLE' ? item.title : getTitlePostItemInSeries(item.title || item.content);
  return (
    <ButtonV45
      testID={`list_article.article_item_${index}`}
      onPress={() => onItemPress(item)}
      style={{ borderBottomWidth: 1, borderStyle: 'dashed', borderColor: colorTokens.colorBorder }}
      className={cx('flex-row gap-base p-large', isActive && 'bg-colorBackgroundStateActivePurple')}
    >
      <TextComponentV45 variant="bodyMBold" color={colorTokens.colorTextBodyPurple} style={{ minWidth: 30 }}>
        {`${formatNumberWithZeroPrefix(index)} /`}
      </TextComponentV45>
      <TextComponentV45
        variant="bodyMRegular"
        useI18n={!title}
        numberOfLines={title ? 2 : 1}
        color={isActive ? colorTokens.colorTextBodyPurple : colorTokens.colorTextBodyPrimary}
        className="flex-1"
      >
        {title || 'series:text_no_content'}
      </TextComponentV45>
    </ButtonV45>
  );
}

interface ListItemProps extends Pick<SeriesContentItemProps, 'onItemPress'> {
  listItem: SeriesEntry[];
  /** The place of the one that is open; the first is 0. */
  activeIndex?: number;
}

/** The contents of a series, in their order. */
export const ListItem = ({ listItem, activeIndex, onItemPress }: ListItemProps) =>
  listItem.length > 0 && (
    <View>
      {listItem.map((item, place) => (
        <SeriesContentItem
          key={`series_content_item_${item.id}`}
          index={place + 1}
          item={item}
          isActive={place === activeIndex}
          onItemPress={onItemPress}
        />
      ))}
    </View>
  );
