import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useModalStore } from '../../../store/modalStore';

export const closeSheet = () => useModalStore.getState().actions.hideModal();

/** One filter in its sheet. The title is a key of the texts. */
export const FilterSheet = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={tw('px-large pb-large gap-small')}>
    <TextComponentV45 variant="h5SemiBold" role="heading" useI18n>
      {title}
    </TextComponentV45>
    {children}
  </View>
);

interface FilterRowProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  picture?: ReactNode;
  /** After the label. */
  mark?: ReactNode;
}

export const FilterRow = ({ label, isChosen, onPress, picture, mark }: FilterRowProps) => (
  <TouchableFade
    role="radio"
    aria-checked={isChosen}
    aria-label={label}
    onPress={onPress}
    style={[tw('flex-row items-center gap-base'), { minHeight: 48 }]}
  >
    {picture}
    <View style={tw('flex-1 flex-row items-center')}>
      <TextComponentV45 variant="bodyMMedium" numberOfLines={1} className="shrink">
        {label}
      </TextComponentV45>
      {mark}
    </View>
    {isChosen && <Icon icon="CircleCheckSolid" size={20} tintColor={colorPalette.blue[50]} />}
  </TouchableFade>
);
