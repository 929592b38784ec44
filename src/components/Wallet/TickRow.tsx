import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { CheckboxV45 } from '../../../baseComponents/v4.5/Selection/CheckboxV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';

interface TickRowProps {
  isTicked: boolean;
  onPress: () => void;
  label: string;
  /** More of the sentence, which may lead elsewhere. */
  children?: ReactNode;
  testID: string;
}

/** Something that a member has to say yes to. */
export const TickRow = ({ isTicked, onPress, label, children, testID }: TickRowProps) => (
  <View style={tw('flex-row items-center gap-small')}>
    <TouchableFade
      testID={testID}
      role="checkbox"
      aria-checked={isTicked}
      aria-label={label}
      hitSlop={10}
      onPress={onPress}
    >
      <CheckboxV45 state={isTicked ? 'checked' : 'unchecked'} />
    </TouchableFade>
    <TextComponentV45.BodyMRegular className="shrink" onPress={onPress}>
      {label}
      {children}
    </TextComponentV45.BodyMRegular>
  </View>
);
