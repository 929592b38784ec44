import { useState } from 'react';
import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { imageRegistry } from '../../images';
import {
  ButtonLink,
  buttonLinkFontWeight,
  buttonLinkHierarchy,
  buttonLinkSize,
  buttonLinkState,
} from '../ButtonLink/ButtonLink';
import { CheckBoxListItemWrapper as Row } from '../CheckBoxListItem/CheckBoxListItemWrapper';
import { Chip, type ChipProps } from '../Chip/Chip';
import { RadioButton } from '../RadioButton/RadioButton';
import { ToggleSwitch } from '../ToggleSwitch/ToggleSwitch';
import { tw } from '../tw';
import { TogglableCheckBox } from './TogglableCheckBox';

export default { title: 'more/v4.5/Selection' } satisfies StoryMeta;

const long = 'Cho phép thành viên mời người khác vào cộng đồng mà không cần quản trị viên duyệt';
const press = () => {};
const flags = [false, true];
const row = tw('flex-row flex-wrap items-center gap-base');

export const Controls = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {flags.map((disabled) => (
      <View key={`${disabled}`} style={row}>
        {(['unchecked', 'checked', 'indeterminate'] as const).map((state) => (
          <TogglableCheckBox key={state} aria-label={state} state={state} disabled={disabled} />
        ))}
        {flags.map((isChecked) => (
          <RadioButton
            key={`radio ${isChecked}`}
            aria-label="Radio"
            isChecked={isChecked}
            disabled={disabled}
            onPress={press}
          />
        ))}
        {flags.map((isChecked) => (
          <ToggleSwitch key={`${isChecked}`} aria-label="Switch" isChecked={isChecked} disabled={disabled} />
        ))}
      </View>
    ))}
    <RadioButton label="settings:toast_profile_is_verified" isChecked onPress={press} />
    <RadioButton label="settings:toast_profile_is_verified" disabled onPress={press} />
  </View>
));

export const Rows = getStoryComponent(function Rows() {
  const [isOn, setOn] = useState(true);
  return (
    <View style={tw('gap-large')}>
      <Row.CheckBox title={long} checkBoxProps={{ isChecked: isOn, onToggle: () => setOn(!isOn) }} />
      <Row.Switch title={long} switchProps={{ isChecked: isOn, onValueChanged: setOn }} />
      <Row.Radio title="Radio" radioProps={{ isChecked: isOn, onPress: () => setOn(!isOn) }} />
      <Row.Icon title="common:btn_save" useI18n titleVariant="h5SemiBold" />
      <Row title={long} />
    </View>
  );
});

function ChoosableChip(props: ChipProps) {
  const [active, setActive] = useState(false);
  return <Chip {...props} active={active} onPress={() => setActive(!active)} />;
}

export const Chips = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {(['small', 'medium'] as const).map((size) => (
      <View key={size} style={row}>
        <ChoosableChip size={size} text="Ẩm thực" />
        <ChoosableChip size={size} text="Âm nhạc" icon="iconSearchV45" onClose={press} />
        <Chip size={size} text="Active" active onClose={press} />
        <Chip size={size} text="Disabled" active disabled onClose={press} onPress={press} />
        <Chip size={size} text="Ann" avatarUri="data:image/png,none" onClose={press} />
        <Chip size={size} text="Ann" avatarUri={imageRegistry.img_user_avatar_default as never} disabled />
        <Chip size={size} text={long} onClose={press} />
      </View>
    ))}
  </View>
));

export const Links = getStoryComponent(() => (
  <View style={tw('gap-small')}>
    {Object.values(buttonLinkHierarchy).map((hierarchy) => (
      <View key={hierarchy} style={row}>
        {Object.values(buttonLinkState).map((state) => (
          <ButtonLink
            key={state}
            {...{ hierarchy, state }}
            size="md"
            content="common:btn_save"
            onPress={press}
          />
        ))}
      </View>
    ))}
    {Object.values(buttonLinkSize).map((size) => (
      <View key={size} style={row}>
        {Object.values(buttonLinkFontWeight).map((fontWeight) => (
          <ButtonLink key={fontWeight} {...{ size, fontWeight }} content="common:btn_save" onPress={press} />
        ))}
      </View>
    ))}
  </View>
));
