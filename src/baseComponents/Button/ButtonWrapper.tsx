import type { ComponentType } from 'react';

import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { TouchableFade, type TouchableProps } from './Touchables';

export interface ButtonWrapperProps extends TouchableProps {
  TouchableComponent?: ComponentType<TouchableProps>;
  /** For what needs no connection, such as the way back. */
  ignoreInternet?: boolean;
}

/** Rests while the device is offline. Without `onPress` it stays alive: see the second generation's. */
export function ButtonWrapper({
  TouchableComponent = TouchableFade,
  testID = 'button_wrapper',
  disabled,
  ignoreInternet = false,
  ...rest
}: ButtonWrapperProps) {
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  return (
    <TouchableComponent
      {...rest}
      testID={testID}
      disabled={(!isOnline && !ignoreInternet) || Boolean(disabled)}
    />
  );
}
