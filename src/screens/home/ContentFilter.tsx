import { useState } from 'react';
import { View } from 'react-native';

import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { DividerV45 } from '../../baseComponents/v4.5/List/DividerV45';
import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/Selection/CheckBoxListItemWrapper';
import { RowPress } from '../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { ContentFeed, ContentProperty } from '../../config/feedFilters';
import { type TextKey, useT } from '../../locales/i18n';

interface Choice<Id> {
  id: Id;
  text: string;
}

const types = [
  { id: ContentFeed.POST, text: 'home:title_feed_content_posts' },
  { id: ContentFeed.ARTICLE, text: 'home:title_feed_content_articles' },
  { id: ContentFeed.SERIES, text: 'home:title_feed_content_series' },
] satisfies Choice<ContentFeed>[];
const properties = [
  { id: ContentProperty.IMPORTANT_ONLY, text: 'home:newsfeed_search.important_only' },
] satisfies Choice<ContentProperty>[];

function Group<Id extends string>({
  title,
  choices,
  selected,
  onChange,
}: {
  title: string;
  choices: Choice<Id>[];
  selected: Id[];
  onChange: (ids: Id[]) => void;
}) {
  const t = useT();
  const toggle = (id: Id) =>
    onChange(selected.includes(id) ? selected.filter((one) => one !== id) : [...selected, id]);
  return (
    <View style={tw('rounded-lg bg-colorBackgroundPrimary')}>
      <TextComponentV45
        variant="bodySSemiBold"
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="px-large py-small"
      >
        {title}
      </TextComponentV45>
      <DividerV45 className="mx-large" />
      {choices.map(({ id, text }) => (
        <RowPress key={id} onPress={() => toggle(id)}>
          <CheckBoxListItemWrapper.CheckBox
            title={t(text as TextKey)}
            className="px-large"
            style={{ minHeight: 48 }}
            checkBoxProps={{ isChecked: selected.includes(id), onToggle: () => toggle(id) }}
          />
        </RowPress>
      ))}
    </View>
  );
}

interface ContentFilterProps {
  selectedTypes: ContentFeed[];
  selectedProperties: ContentProperty[];
  /** Saved contents can only be narrowed by their kind. */
  hasProperties: boolean;
  onSubmit: (types: ContentFeed[], properties: ContentProperty[]) => void;
}

/** Narrows the feed. Nothing changes before it is applied. */
export function ContentFilter(props: ContentFilterProps) {
  const [chosenTypes, setTypes] = useState(props.selectedTypes);
  const [chosenProperties, setProperties] = useState(props.selectedProperties);
  return (
    <View style={tw('px-large pb-large gap-large')}>
      <TextComponentV45 variant="h5SemiBold" useI18n role="heading" className="text-center">
        home:newsfeed_search.filter
      </TextComponentV45>
      <Group
        title="home:newsfeed_search.filter_post_type"
        choices={types}
        selected={chosenTypes}
        onChange={setTypes}
      />
      {props.hasProperties && (
        <Group
          title="home:newsfeed_search.properties"
          choices={properties}
          selected={chosenProperties}
          onChange={setProperties}
        />
      )}
      <View style={tw('flex-row gap-large')}>
        <ButtonComponentV45
          variant="tertiary"
          size="large"
          useI18n
          className="flex-1"
          onPress={() => {
            setTypes([]);
            setProperties([]);
          }}
        >
          home:newsfeed_search.btn_reset
        </ButtonComponentV45>
        <ButtonComponentV45
          size="large"
          useI18n
          className="flex-1"
          onPress={() => props.onSubmit(chosenTypes, chosenProperties)}
        >
          home:newsfeed_search.apply
        </ButtonComponentV45>
      </View>
    </View>
  );
}
