import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { type TextKey, useT } from '../../../locales/i18n';
import { Icon, type IconProps } from '../../Icon/Icon';
import type { TextVariant } from '../../typography';
import { RadioButton, type RadioButtonProps } from '../RadioButton/RadioButton';
import { TogglableCheckBox, type TogglableCheckBoxProps } from '../Selection/TogglableCheckBox';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { ToggleSwitch, type ToggleSwitchProps } from '../ToggleSwitch/ToggleSwitch';
import { colorTokens } from '../tokens';
import { type Classes, mix, tw } from '../tw';

export interface CheckBoxListItemProps {
  title?: string;
  titleVariant?: TextVariant;
  useI18n?: boolean;
  suffixType?: 'icon' | 'checkBox' | 'switch' | 'radio' | 'custom';
  iconProps?: IconProps;
  checkBoxProps?: TogglableCheckBoxProps;
  switchProps?: ToggleSwitchProps;
  radioProps?: RadioButtonProps;
  suffixComponent?: ReactNode;
  suffixContainerClassName?: Classes;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
}

function Suffix({ title = '', useI18n, ...props }: CheckBoxListItemProps) {
  const t = useT();
  const name = useI18n ? t(title as TextKey) : title;
  switch (props.suffixType) {
    case 'icon':
      return <Icon {...props.iconProps} />;
    case 'checkBox':
      return <TogglableCheckBox aria-label={name} {...props.checkBoxProps} />;
    case 'switch':
      return <ToggleSwitch aria-label={name} {...props.switchProps} />;
    case 'radio':
      return <RadioButton aria-label={name} {...props.radioProps} />;
    default:
      return props.suffixType === 'custom' ? props.suffixComponent : null;
  }
}

function Row(props: CheckBoxListItemProps) {
  const { title, titleVariant = 'bodyMRegular', useI18n, suffixContainerClassName, style, className } = props;
  return (
    <View style={[tw('flex-row items-center'), mix(className, style)] as StyleProp<ViewStyle>}>
      <TextComponentV45 variant={titleVariant} useI18n={useI18n} className="flex-1 mr-small">
        {title}
      </TextComponentV45>
      <View style={tw('flex-row items-center', suffixContainerClassName)}>
        <Suffix {...props} />
      </View>
    </View>
  );
}

const check = { icon: 'iconCheckOutlined', tintColor: colorTokens.colorIconBlueShade };

/** A title beside a control. Only the control takes presses. */
export const CheckBoxListItemWrapper = Object.assign(Row, {
  Icon: ({ iconProps, ...props }: CheckBoxListItemProps) => (
    <Row {...props} suffixType="icon" iconProps={{ ...check, ...iconProps }} />
  ),
  CheckBox: (props: CheckBoxListItemProps) => <Row {...props} suffixType="checkBox" />,
  Switch: (props: CheckBoxListItemProps) => <Row {...props} suffixType="switch" />,
  Radio: (props: CheckBoxListItemProps) => <Row {...props} suffixType="radio" />,
  Custom: (props: CheckBoxListItemProps) => <Row {...props} suffixType="custom" />,
});
