import type { ReactElement } from 'react';
import { FlatList, ScrollView, View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { NoSearchResultsFound } from '../../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { CheckboxV45 } from '../../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { type TextKey, useT } from '../../../locales/i18n';

interface ChoiceListProps<Item extends { id: string }> {
  text: string;
  onChangeText: (text: string) => void;
  placeholder: TextKey;
  /** How to search here. */
  hint?: TextKey;
  /** Says how many are chosen. */
  summary: 'search:chosen_tag' | 'search:chosen_topic' | 'search:chosen_people';
  chosen: Item[];
  onChange: (chosen: Item[]) => void;
  labelOf: (item: Item) => string;
  /** The address of a picture, where the items have one. */
  avatarOf?: (item: Item) => string | undefined;
  /** Draws an item, where a label says too little of it. */
  renderItem?: (item: Item) => ReactElement;
  items: Item[];
  isLoading: boolean;
  hasFailed: boolean;
  /** Nobody knows yet what there is. */
  isUnasked?: boolean;
  loadMore: () => void;
  reload: () => void;
}

/** What is ticked so far, each with a way to take it off. */
function Chosen<Item extends { id: string }>(props: ChoiceListProps<Item>) {
  const t = useT();
  const { summary, chosen, onChange, labelOf, avatarOf } = props;
  if (!chosen.length) return null;
  return (
    <View testID="search.chosen" style={tw('gap-small pb-base')}>
      <TextComponentV45 variant="bodySMedium" color={colorTokens.colorTextSubtitle} className="px-large">
        {t(summary, { number: chosen.length })}
      </TextComponentV45>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={tw('gap-small px-large')}
      >
        {chosen.map((item) => (
          <Chip
            key={item.id}
            size="medium"
            text={labelOf(item)}
            avatarUri={avatarOf?.(item)}
            onClose={() => onChange(chosen.filter(({ id }) => id !== item.id))}
            style={{ maxWidth: 220 }}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/** A list to search and tick, below what is ticked already. */
export function ChoiceList<Item extends { id: string }>(props: ChoiceListProps<Item>) {
  const t = useT();
  const { text, onChangeText, placeholder, hint, chosen, onChange, labelOf, renderItem } = props;
  const { items, isLoading, hasFailed, isUnasked = false, loadMore, reload } = props;
  const below = () => {
    if (isLoading) return <LoadingIndicator size={items.length ? 'small' : 'large'} style={tw('p-large')} />;
    if (hasFailed)
      return <LoadFailed isFooter={items.length > 0} onRetry={items.length ? loadMore : reload} />;
    return !items.length && !isUnasked && <NoSearchResultsFound />;
  };
  return (
    <>
      <View style={tw('px-large py-small gap-small')}>
        <SearchBar
          value={text}
          placeholder={t(placeholder)}
          onChangeText={onChangeText}
          testID="search.choices.field"
        />
        {hint && (
          <View style={tw('flex-row items-center gap-tiny')}>
            <Icon icon="CircleExclamation" size={16} tintColor={colorTokens.colorIconDefault} />
            <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextSubtitle}>
              {hint}
            </TextComponentV45>
          </View>
        )}
      </View>
      <Chosen {...props} />
      <DividerV45 />
      <FlatList
        testID="search.choices"
        data={items}
        extraData={chosen}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={20}
        onEndReachedThreshold={0.4}
        onEndReached={() => {
          if (!hasFailed) loadMore();
        }}
        style={tw('flex-1')}
        ListFooterComponent={<>{below()}</>}
        renderItem={({ item }) => {
          const isChosen = chosen.some(({ id }) => id === item.id);
          const others = chosen.filter(({ id }) => id !== item.id);
          return (
            <TouchableFade
              role="checkbox"
              aria-label={labelOf(item)}
              aria-checked={isChosen}
              onPress={() => onChange(isChosen ? others : [...chosen, item])}
              style={[{ minHeight: 48 }, tw('flex-row items-center gap-base px-large py-small')]}
            >
              <View style={tw('flex-1')}>
                {renderItem?.(item) ?? (
                  <TextComponentV45 variant="bodyMRegular" numberOfLines={2}>
                    {labelOf(item)}
                  </TextComponentV45>
                )}
              </View>
              <CheckboxV45 state={isChosen ? 'checked' : 'unchecked'} />
            </TouchableFade>
          );
        }}
      />
      <KeyboardSpacer />
    </>
  );
}
