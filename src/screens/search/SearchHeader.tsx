import { useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { NumericBadge } from '../../baseComponents/v4.5/Badge/NumericBadge/NumericBadge';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { SearchBar, type SearchBarHandle } from '../../baseComponents/v4.5/SearchBar/SearchBar';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import type { SearchFilter } from '../../store/content/searchStore';

/** How many kinds of restriction a filter has. */
export const getNumberActiveFilters = (filter: SearchFilter = {}) =>
  Object.values(filter).filter((value) =>
    Array.isArray(value) ? value.length > 0 : typeof value === 'object' && value !== null,
  ).length;

interface SearchHeaderProps {
  searchText: string;
  autoFocus?: boolean;
  numberActiveFilters?: number;
  onChangeText: (text: string) => void;
  onFocus: () => void;
  onSubmitEditing: () => void;
  onPressFilter: () => void;
}

/** The field to search in, with the way back and to the filter. */
export function SearchHeader({
  searchText,
  autoFocus = true,
  numberActiveFilters = 0,
  onChangeText,
  onFocus,
  onSubmitEditing,
  onPressFilter,
}: SearchHeaderProps) {
  const t = useT();
  const { top } = useSafeAreaInsets();
  const field = useRef<SearchBarHandle>(null);
  return (
    <ShadowView variant="header" className="bg-colorBackgroundPrimary" style={{ paddingTop: top, zIndex: 1 }}>
      <View style={tw('flex-row items-center gap-small px-large py-small')}>
        <IconButtonComponent.Quaternary
          icon="iconNavigationBack"
          ignoreInternet
          testID="header.back"
          aria-label={t('common:btn_go_back')}
          onPress={rootNavigation.goBack}
        />
        <View style={tw('flex-1')}>
          <SearchBar
            testID="search.field"
            searchInputRef={field}
            value={searchText}
            placeholder={t('input:search_content')}
            autoFocus={autoFocus}
            onChangeText={(text) => {
              onChangeText(text);
              // Who clears the field goes on typing.
              if (!text) setTimeout(() => field.current?.focus());
            }}
            onFocus={onFocus}
            onSubmitEditing={onSubmitEditing}
          />
        </View>
        <View>
          <IconButtonComponent.Quaternary
            icon="iconFilter"
            ignoreInternet
            testID="search.filter"
            aria-label={[t('search:filters'), numberActiveFilters || ''].join(' ').trim()}
            onPress={onPressFilter}
          />
          <View style={{ position: 'absolute', top: -6, right: -8, pointerEvents: 'none' }}>
            <NumericBadge type="danger" value={numberActiveFilters} />
          </View>
        </View>
      </View>
    </ShadowView>
  );
}
