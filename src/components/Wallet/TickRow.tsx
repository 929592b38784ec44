import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { CheckboxV45 } from '../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { networkSelector, useNetworkStore } from '../../store/networkStore';

interface TickRowProps {
  isTicked: boolean;
  onPress: () => void;
  label: string;
  /** More of the sentence, which may lead elsewhere. */
  children?: ReactNode;
  testID: string;
}

/** Something that a member has to say yes to. Like the buttons below it, it rests while the device is offline. */
export function TickRow({ isTicked, onPress, label, children, testID }: TickRowProps) {
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <TouchableFade
        testID={testID}
        role="checkbox"
        aria-checked={isTicked}
        aria-label={label}
        hitSlop={10}
        disabled={!isOnline}
        onPress={onPress}
      >
        <CheckboxV45 state={isTicked ? 'checked' : 'unchecked'} />
      </TouchableFade>
      <TextComponentV45.BodyMRegular className="shrink" onPress={isOnline ? onPress : undefined}>
        {label}
        {children}
      </TextComponentV45.BodyMRegular>
    </View>
  );
}
