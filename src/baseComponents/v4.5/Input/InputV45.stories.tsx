import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';

import { useT } from '../../../locales/i18n';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { HelperText, type HelperTextType } from '../HelperText/HelperText';
import { TextInputV45, type TextInputV45Props } from '../InputForm/TextInputV45';
import { SearchBar } from '../SearchBar/SearchBar';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';
import { TextInputController } from './TextInputController';

export default { title: 'more/v4.5/Input' } satisfies StoryMeta;

const long = 'Nguyễn Hoàng Phương Khánh Linh và những người bạn ở Thành phố Hồ Chí Minh';
const press = () => {};

function Field(props: TextInputV45Props) {
  const [value, setValue] = useState(props.value ?? '');
  return (
    <TextInputV45
      autoHighlightBorder
      clearText={() => setValue('')}
      {...props}
      value={value}
      onChangeText={setValue}
    />
  );
}

export const TextFields = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <Field label="Họ và tên" required placeholder="Nhập họ và tên của bạn" helperText={long} />
    <Field label="With a text" value={long} leftIcon="iconSearchV45" />
    <Field label="Password" value="Welcome-1" secureTextEntry rightIcon="iconEyeOff" rightIconLabel="Show" />
    <Field label="Error" value="ann@" errorText={long} helperText="And a hint" />
    <Field label="Error without its line" value="ann@" errorText={long} isShowErrorText={false} />
    <Field label="Disabled, with an error" disabled value={long} errorText="Only the line shows it" />
    <Field label="Not editable" editable={false} value={long} leftIcon="iconSearchV45" />
    <Field label="Loading" value="annbui" loading />
  </View>
));

export const TextAreas = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <Field label="Giới thiệu" multiline maxLength={160} placeholder="Viết vài dòng về cộng đồng của bạn" />
    <Field label="Beyond its limit" multiline maxLengthAlert={160} value={long.repeat(8)} errorText={long} />
  </View>
));

export const InAForm = getStoryComponent(function InAForm() {
  const useFormData = useForm({ defaultValues: { email: '' }, mode: 'onChange' });
  const [typed, setTyped] = useState('');
  const stored = useWatch({ control: useFormData.control, name: 'email' });
  return (
    <View>
      <TextInputController
        useFormData={useFormData}
        name="email"
        label="E-mail"
        placeholder="E-mail"
        rules={{ required: 'Vui lòng nhập email', pattern: { value: /@/, message: 'Email không hợp lệ' } }}
        validateValue={setTyped}
      />
      <TextComponentV45 variant="bodySRegular">{`typed "${typed}", kept "${stored}"`}</TextComponentV45>
    </View>
  );
});

export const SearchBars = getStoryComponent(function SearchBars() {
  const t = useT();
  const placeholder = t('input:search_group_people');
  return (
    <View style={tw('gap-base')}>
      <SearchBar placeholder={placeholder} />
      <SearchBar placeholder={placeholder} centerAligned />
      <SearchBar
        aria-label={placeholder}
        value={long}
        rightComponent={<TextComponentV45>Xong</TextComponentV45>}
      />
    </View>
  );
});

const types: HelperTextType[] = ['default', 'error', 'warning', 'success', 'informative'];

export const HelperTexts = getStoryComponent(() => (
  <View style={tw('gap-small')}>
    <HelperText type="error" text={long} />
    {types.map((type) => (
      <HelperText key={type} type={type} variant="filler" text={type === 'error' ? long : type} />
    ))}
    <HelperText showIcon={false} text="No icon" />
    <HelperText
      type="success"
      variant="filler"
      textComponent={
        <TextComponentV45 onPress={press} role="link" className="ml-tiny underline">
          A view of its own
        </TextComponentV45>
      }
    />
  </View>
));
