import { View } from 'react-native';

import { useT } from '../../locales/i18n';
import { tw } from '../v4.5/tw';
import { PasswordInput } from './PasswordInput';
import { SearchInput } from './SearchInput';
import { TextArea } from './TextArea';
import { TextInput } from './TextInput';

const long = 'Nguyễn Hoàng Phương Khánh Linh và những người bạn ở Thành phố Hồ Chí Minh';

export function TextFields() {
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
      <TextInput value="Warning" helperText="Warning" helperType="warning" />
      <TextInput value="Success" helperText="Success" helperType="success" />
      <TextInput label="Not editable" editable={false} value={long} />
      <TextInput leftIcon="iconLink" value="https://example.com" isLowerCase />
      <TextInput horizontal label="A label on the left side" value="Text" />
      <PasswordInput label="Password" value="Welcome-1" />
    </View>
  );
}

export function TextAreas() {
  return (
    <View>
      <TextArea label="Label" placeholder="Placeholder" />
      <TextArea value={long.repeat(4)} errorText={long} />
    </View>
  );
}

export function SearchFields() {
  const t = useT();
  return (
    <View style={tw('gap-base')}>
      <SearchInput placeholder={t('input:search_group_people')} />
      <SearchInput size="small" value={long} />
      <SearchInput size="large" value="Text" />
    </View>
  );
}
