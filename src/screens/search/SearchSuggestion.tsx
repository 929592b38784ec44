import { useEffect } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useSearchStore } from '../../store/content/searchStore';

const actions = () => useSearchStore.getState().actions;
const row = 'flex-row items-center gap-base px-large';
const rowHeight = { minHeight: 48 };

function RecentSearchKeyword({ screenKey }: { screenKey: string }) {
  const t = useT();
  const { loading, data } = useSearchStore((state) => state.recentSearchKeyword);
  useEffect(() => void actions().getRecentSearchKeywords(), []);
  if (!loading && !data.length) {
    return (
      <TextComponentV45
        variant="bodyMRegular"
        useI18n
        role="status"
        color={colorTokens.colorTextSubtitle}
        className="p-big text-center"
      >
        home:newsfeed_search.no_recent_search
      </TextComponentV45>
    );
  }
  return (
    <>
      <View style={[rowHeight, tw(row, 'justify-between')]}>
        <TextComponentV45 variant="bodyMSemiBold" role="heading" useI18n>
          home:newsfeed_search.label_recent_search
        </TextComponentV45>
        {data.length > 0 && (
          <ButtonV45 hitSlop={12} onPress={() => void actions().deleteRecentSearchAll()}>
            <TextComponentV45 variant="bodyMMedium" useI18n color={colorTokens.colorTextLink}>
              home:newsfeed_search.clear
            </TextComponentV45>
          </ButtonV45>
        )}
      </View>
      {/* What is known already stays in its place while it is asked for again. */}
      {loading && !data.length && <LoadingIndicator size="small" style={tw('p-large')} />}
      {data.map(({ id, keyword }) => (
        <View key={id} testID="search.recent" style={[rowHeight, tw('flex-row items-center')]}>
          <TouchableFade
            onPress={() => {
              Keyboard.dismiss();
              void actions().showResults(screenKey, { searchText: keyword });
            }}
            style={[rowHeight, tw(row, 'flex-1')]}
          >
            <Icon icon="Clock" size={18} tintColor={colorTokens.colorIconDefault} />
            <TextComponentV45 variant="bodyMRegular" numberOfLines={1} className="flex-1">
              {keyword}
            </TextComponentV45>
          </TouchableFade>
          <ButtonV45
            aria-label={`${t('common:text_remove')} ${keyword}`}
            className="size-11 items-center justify-center mr-tiny"
            onPress={() => void actions().deleteRecentSearchById(id)}
          >
            <Icon icon="iconCloseSmall" size={16} tintColor={colorTokens.colorIconDefault} />
          </ButtonV45>
        </View>
      ))}
    </>
  );
}

/** What one could search for: the text as far as it is typed, or what was searched for before. */
export function SearchSuggestion({ screenKey }: { screenKey: string }) {
  const t = useT();
  const searchText = useSearchStore((state) => state.search[screenKey]?.searchText ?? '');
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={tw('py-small')}>
      {searchText.trim() ? (
        <TouchableFade
          testID="search.see_result"
          onPress={() => {
            Keyboard.dismiss();
            void actions().showResults(screenKey);
          }}
          style={[rowHeight, tw(row)]}
        >
          <Icon icon="iconSearchV45" size={18} tintColor={colorTokens.colorIconDefault} />
          <TextComponentV45 variant="bodyMMedium" numberOfLines={2} className="flex-1">
            {t('search:text_cta_see_result_for_search_text', { searchText })}
          </TextComponentV45>
        </TouchableFade>
      ) : (
        <RecentSearchKeyword screenKey={screenKey} />
      )}
      <KeyboardSpacer />
    </ScrollView>
  );
}
