import { View } from 'react-native';

import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';

interface ChipRowProps {
  /** A key of the texts. */
  title: string;
  choices: readonly { key: string; label: string }[];
  selected: string;
  onSelect: (key: string) => void;
}

/** Values of which one is chosen. */
export const ChipRow = ({ title, choices, selected, onSelect }: ChipRowProps) => (
  <View style={tw('gap-small')}>
    <TextComponentV45 variant="bodyMSemiBold" useI18n>
      {title}
    </TextComponentV45>
    <View style={tw('flex-row flex-wrap gap-small')}>
      {choices.map(({ key, label }) => (
        <Chip
          key={key}
          size="medium"
          useI18n
          text={label}
          active={key === selected}
          onPress={() => onSelect(key)}
        />
      ))}
    </View>
  </View>
);
