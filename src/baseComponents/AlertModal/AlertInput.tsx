import { View } from 'react-native';

import { TextInput, type TextInputProps } from '../Input/TextInput';

interface AlertInputProps {
  inputProps?: TextInputProps;
  value: string;
  onChange: (text: string) => void;
}

/** The field of an alert. Its caller hears of the text too, since confirming hands nothing over. */
export const AlertInput = ({ inputProps, value, onChange }: AlertInputProps) => (
  <View style={{ paddingHorizontal: 16, paddingBottom: 12 }}>
    <TextInput
      autoFocus
      {...inputProps}
      value={value}
      onChangeText={(text) => {
        onChange(text);
        inputProps?.onChangeText?.(text);
      }}
    />
  </View>
);
