import { useState } from 'react';
import { View } from 'react-native';

import { useT } from '../../locales/i18n';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { tw } from '../v4.5/tw';
import { DateInput } from './DateInput/DateInput';
import { PasswordInput } from './PasswordInput';
import { SearchInput } from './SearchInput';
import { TextArea } from './TextArea';
import { TextInput } from './TextInput';

export default { title: 'more/Input' } satisfies StoryMeta;

const long = 'Nguyễn Hoàng Phương Khánh Linh và những người bạn ở Thành phố Hồ Chí Minh';

export const TextFields = getStoryComponent(function TextFields() {
  const t = useT();
  return (
    <View style={tw('gap-base')}>
      <TextInput
        label={t('common:text_search')}
        isShowTextOptional
        placeholder={t('input:search_group_people')}
      />
      <TextInput label="Label" value={long} helperText={long} />
      <TextInput
        label="Error"
        value="Text"
        error
        helperText={t('common:text_error_message')}
        helperAction={t('common:btn_confirm')}
        helperActionOnPress={() => {}}
      />
      <TextInput label="Warning" value="Text" helperText="Warning" helperType="warning" />
      <TextInput label="Success" value="Text" helperText="Success" helperType="success" />
      <TextInput label="Not editable" editable={false} value={long} />
      <TextInput aria-label="Link" leftIcon="iconLink" value="https://example.com" isLowerCase />
      <TextInput horizontal label="A label on the left side" value="Text" />
      <PasswordInput label="Password" value="Welcome-1" />
    </View>
  );
});

export const TextAreas = getStoryComponent(function TextAreas() {
  return (
    <View>
      <TextArea label="Label" placeholder="Placeholder" />
      <TextArea label="Error" value={long.repeat(4)} errorText={long} />
    </View>
  );
});

export const SearchFields = getStoryComponent(function SearchFields() {
  const t = useT();
  return (
    <View style={tw('gap-base')}>
      <SearchInput placeholder={t('input:search_group_people')} />
      <SearchInput aria-label="Search" size="small" value={long} />
      <SearchInput aria-label="Search" size="large" value="Text" />
    </View>
  );
});

function Dates({ mode }: { mode: 'date' | 'time' }) {
  const [value, setValue] = useState<Date>();
  return (
    <DateInput
      mode={mode}
      label={mode}
      value={value}
      minuteInterval={30}
      onConfirm={setValue}
      style={tw('flex-1')}
    />
  );
}

export const DateFields = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <View style={tw('flex-row gap-large')}>
      <Dates mode="date" />
      <Dates mode="time" />
    </View>
    <DateInput label="Birthday" value="1990-02-28" disabled helperText="settings:text_profile_is_verified" />
    <DateInput label="Unreadable" value="soon" />
  </View>
));
