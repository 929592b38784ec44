import { useEffect, useEffectEvent } from 'react';
import PlatformPicker from 'react-native-modal-datetime-picker';

import { onMakeWay } from '../layer/makeWay';
import { Portal } from '../layer/Portal';
import type { DateTimePickerProps } from './dateTimePickerTypes';

/** The phone's own dialog for a day or a time. */
export function DateTimePicker(props: DateTimePickerProps) {
  const close = useEffectEvent(() => props.onCancel());
  useEffect(() => onMakeWay(() => close()), []);
  return (
    // An iPhone would leave it over the app when its page is frozen, where no button of it answers any more.
    <Portal>
      {/* The wheel is narrower than its dialog. */}
      <PlatformPicker {...props} pickerStyleIOS={{ alignItems: 'center' }} />
    </Portal>
  );
}
