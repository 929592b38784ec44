import PlatformPicker from 'react-native-modal-datetime-picker';

import type { DateTimePickerProps } from './dateTimePickerTypes';

/** The phone's own dialog for a day or a time. */
export const DateTimePicker = (props: DateTimePickerProps) => (
  // The wheel is narrower than its dialog.
  <PlatformPicker {...props} pickerStyleIOS={{ alignItems: 'center' }} />
);
