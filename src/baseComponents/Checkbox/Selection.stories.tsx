import { View } from 'react-native';

import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { Radio } from '../Radio/Radio';
import { CircleSpinner } from '../Spinner/CircleSpinner';
import { LoadingIndicator } from '../Spinner/LoadingIndicator';
import { Toggle } from '../Toggle/Toggle';
import { tw } from '../v4.5/tw';
import { Checkbox } from './Checkbox';

export default { title: 'more/Selection' } satisfies StoryMeta;

const long = 'Tôi đồng ý với điều khoản sử dụng và chính sách quyền riêng tư của cộng đồng';
const states = [undefined, 'disabled', 'disabled-auto-selected'] as const;

export const Checkboxes = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <Checkbox label={long} />
    <Checkbox label="Ticked, small" size="small" isChecked />
    <Checkbox label="Mixed" indeterminate />
    {states.map((disabled) => (
      <Checkbox key={disabled ?? ''} label={disabled ?? 'enabled'} disabled={disabled} />
    ))}
  </View>
));

export const Radios = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <Radio label={long} isChecked />
    {states.map((disabled) => (
      <Radio key={disabled ?? ''} label={disabled ?? 'enabled'} disabled={disabled} />
    ))}
  </View>
));

export const Toggles = getStoryComponent(() => (
  <View style={tw('flex-row flex-wrap gap-large')}>
    {(['small', 'medium'] as const).flatMap((size) => [
      <Toggle key={`${size} on`} aria-label="On" size={size} isChecked />,
      <Toggle key={`${size} off`} aria-label="Off" size={size} />,
      <Toggle key={`${size} disabled on`} aria-label="Disabled" size={size} isChecked disabled />,
      <Toggle key={`${size} disabled`} aria-label="Disabled" size={size} disabled />,
      <Toggle key={`${size} loading`} aria-label="Loading" size={size} loading />,
    ])}
  </View>
));

export const Spinners = getStoryComponent(() => (
  <View style={tw('flex-row items-center')}>
    <CircleSpinner size={16} />
    <CircleSpinner size={24} isThreeQuarters />
    <CircleSpinner size={28} activeColor="#0961ED" />
    <LoadingIndicator />
    <LoadingIndicator size={60} />
  </View>
));
