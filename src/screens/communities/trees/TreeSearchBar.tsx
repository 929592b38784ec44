import { View } from 'react-native';

import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useTypedSearch } from '../useTypedSearch';

interface TreeSearchBarProps {
  value: string;
  onSearch: (text: string) => void;
  location: string;
}

/** Looks for groups of one community. */
export function TreeSearchBar({ value, onSearch, location }: TreeSearchBarProps) {
  const t = useT();
  const change = useTypedSearch(onSearch, location);
  return (
    <View style={tw('px-large py-small bg-colorBackgroundPrimary')}>
      <SearchBar value={value} placeholder={t('common:text_search')} onChangeText={change} />
    </View>
  );
}
