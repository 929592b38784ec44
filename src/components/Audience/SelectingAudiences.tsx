import { ScrollView, useWindowDimensions, View } from 'react-native';

import type { AudienceEntry } from '../../api/contentTypes';
import { Tag } from '../../baseComponents/Tag/Tag';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { type Classes, tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';

type Entry = Pick<AudienceEntry, 'id' | 'name'>;

interface SelectingAudiencesProps {
  list?: Entry[];
  onRemoveItem?: (entry: Entry) => void;
}

/** Chosen places beside each other, each of which can be taken out again. */
export function AudienceTags({
  list = [],
  onRemoveItem,
  className = '',
}: SelectingAudiencesProps & { className?: Classes }) {
  const { width } = useWindowDimensions();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ minHeight: 32 }}
      contentContainerStyle={tw('gap-small', className)}
    >
      {list.map((entry) => (
        <Tag
          key={entry.id}
          type="secondary"
          size="large"
          label={entry.name}
          textProps={{ numberOfLines: 1, ellipsizeMode: 'middle', style: { maxWidth: width * 0.6 } }}
          icon="Xmark"
          onPressIcon={onRemoveItem && (() => onRemoveItem(entry))}
        />
      ))}
    </ScrollView>
  );
}

export function SelectingAudiences({ list = [], onRemoveItem }: SelectingAudiencesProps) {
  const t = useT();
  return (
    <View style={tw('gap-small')}>
      <TextComponentV45.H5Medium className="px-large">
        {`${t('post:text_chosen_audience')}: ${list.length}`}
      </TextComponentV45.H5Medium>
      <AudienceTags list={list} onRemoveItem={onRemoveItem} className="px-large" />
    </View>
  );
}
