import { type RefObject, useRef } from 'react';
import { Keyboard, ScrollView, useWindowDimensions, View } from 'react-native';

import type { CityRecord } from '../../../api/groupTypes';
import { BaseBottomSheet } from '../../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../../baseComponents/BottomSheet/sheetTypes';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { InputButton } from '../../../components/InputButton';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { searchText } from '../../../utils/searchText';
import { useChoices } from '../useChoices';

/** Each opening begins with all of them. */
function Cities({ onItemPress }: { onItemPress: (city: CityRecord) => void }) {
  const t = useT();
  const { height } = useWindowDimensions();
  const cities = useChoices('city');
  const [text, searched, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const query = text && searched; // an emptied field shows all at once
  const found = query ? cities.filter(({ name }) => searchText(query, name)) : cities;
  return (
    <View style={{ height: height * 0.8 }}>
      <View style={tw('px-large pb-small gap-small')}>
        <TextComponentV45.H5SemiBold role="heading" useI18n>
          settings:title_choose_location
        </TextComponentV45.H5SemiBold>
        <SearchBar autoFocus value={text} onChangeText={setText} placeholder={t('input:search_location')} />
      </View>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={tw('px-large pb-extraLarge')}
      >
        {found.map((city) => (
          <DocumentItem
            key={city.name}
            type="childrenItem"
            label={city.name}
            textProps={{ useI18n: false }}
            onPress={() => onItemPress(city)}
          />
        ))}
        {!found.length && (
          <EmptyState source="iconEmpty" size={60} description="common:text_search_no_results" />
        )}
      </ScrollView>
    </View>
  );
}

function EditLocation({
  modalizeRef,
  onItemPress,
}: {
  modalizeRef: RefObject<SheetHandle | null>;
  onItemPress: (city: CityRecord) => void;
}) {
  return (
    <BaseBottomSheet
      modalizeRef={modalizeRef}
      adjustToContentHeight
      handlePosition="inside"
      ContentComponent={<Cities onItemPress={onItemPress} />}
    />
  );
}

/** A field for a city. */
export function LocationField({ value, onChange }: { value?: string; onChange: (name: string) => void }) {
  const t = useT();
  const sheet = useRef<SheetHandle>(null);
  return (
    <>
      <InputButton
        testID="edit_profile.location"
        label="settings:title_location"
        placeholder={t('settings:select_location')}
        icon="iconChevronDown"
        value={value}
        onPress={() => sheet.current?.open()}
      />
      <EditLocation
        modalizeRef={sheet}
        onItemPress={({ name }) => {
          onChange(name);
          sheet.current?.close();
          Keyboard.dismiss();
        }}
      />
    </>
  );
}
