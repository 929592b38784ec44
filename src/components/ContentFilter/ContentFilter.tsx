import { useState } from 'react';
import { View } from 'react-native';

import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ContentFeed, ContentProperty } from '../../config/feedFilters';
import { type FilterOption, GroupedCheckBoxItems } from './GroupedCheckBoxItems';

export const CONTENT_TYPE_FILTERS = [
  { id: ContentFeed.POST, text: 'home:title_feed_content_posts' },
  { id: ContentFeed.ARTICLE, text: 'home:title_feed_content_articles' },
  { id: ContentFeed.SERIES, text: 'home:title_feed_content_series' },
] as const satisfies FilterOption[];

export const CONTENT_TYPE_FILTERS_INCLUDE_ALL = [
  { id: ContentFeed.ALL, text: 'home:title_feed_content_filter_all' },
  ...CONTENT_TYPE_FILTERS,
] as const satisfies FilterOption[];

export const HOME_CONTENT_PROPERTY_FILTERS = [
  { id: ContentProperty.IMPORTANT_ONLY, text: 'home:newsfeed_search.important_only' },
] as const satisfies FilterOption[];

export interface ContentFilterProps<Kind extends string> {
  contentTypeFiltersDataSource?: readonly FilterOption<Kind>[];
  contentPropertyFiltersDataSource?: readonly FilterOption<ContentProperty>[];
  selectedContentTypeFilters?: readonly Kind[];
  selectedContentPropertyFilters?: readonly ContentProperty[];
  mode?: 'onlyContentType' | 'contentTypeAndProperties';
  /** Of radio buttons one is always chosen, of check boxes any number. */
  type?: 'checkBox' | 'radio';
  onSubmit: (types: Kind[], properties: ContentProperty[]) => void;
}

/** Narrows a list of contents. Nothing changes before it is applied, and whoever opens it closes it then. */
export function ContentFilter<Kind extends string = ContentFeed>({
  type = 'checkBox',
  contentTypeFiltersDataSource = (type === 'radio'
    ? CONTENT_TYPE_FILTERS_INCLUDE_ALL
    : CONTENT_TYPE_FILTERS) as unknown as readonly FilterOption<Kind>[],
  contentPropertyFiltersDataSource = HOME_CONTENT_PROPERTY_FILTERS,
  selectedContentTypeFilters = [],
  selectedContentPropertyFilters = [],
  mode = 'onlyContentType',
  onSubmit,
}: ContentFilterProps<Kind>) {
  const [types] = useState(contentTypeFiltersDataSource);
  const [properties] = useState(contentPropertyFiltersDataSource);
  const [chosenTypes, setTypes] = useState(() => known(types, selectedContentTypeFilters));
  const [chosenProperties, setProperties] = useState(() => known(properties, selectedContentPropertyFilters));
  const reset = () => {
    const count = type === 'radio' ? 1 : 0;
    setTypes(types.slice(0, count).map(({ id }) => id));
    setProperties(properties.slice(0, count).map(({ id }) => id));
  };
  return (
    <View testID="content_filter" style={tw('px-large pb-large gap-large')}>
      <TextComponentV45 variant="h5SemiBold" useI18n role="heading" className="text-center">
        home:newsfeed_search.filter
      </TextComponentV45>
      <GroupedCheckBoxItems
        title="home:newsfeed_search.filter_post_type"
        data={types}
        selected={chosenTypes}
        type={type}
        onSelectionChanged={setTypes}
      />
      {mode === 'contentTypeAndProperties' && (
        <GroupedCheckBoxItems
          title="home:newsfeed_search.properties"
          data={properties}
          selected={chosenProperties}
          type={type}
          onSelectionChanged={setProperties}
        />
      )}
      <View style={tw('flex-row gap-large')}>
        <ButtonComponentV45 variant="tertiary" size="large" useI18n className="flex-1" onPress={reset}>
          home:newsfeed_search.btn_reset
        </ButtonComponentV45>
        <ButtonComponentV45
          size="large"
          useI18n
          className="flex-1"
          onPress={() => onSubmit(chosenTypes, chosenProperties)}
        >
          home:newsfeed_search.apply
        </ButtonComponentV45>
      </View>
    </View>
  );
}

/** The ids that the options offer, in the options' order. */
const known = <Id extends string>(options: readonly FilterOption<Id>[], ids: readonly string[]) =>
  options.map(({ id }) => id).filter((id) => ids.includes(id));
