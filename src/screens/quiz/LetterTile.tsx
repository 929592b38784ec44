import { View } from 'react-native';

import { boxedTextScale } from '../../baseComponents/typography';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { mapIndexToAlphabet } from './quizRules';

interface LetterTileProps {
  place: number;
  color: string;
  background?: string;
}

/** The letter of an answer. */
export const LetterTile = ({ place, color, background }: LetterTileProps) => (
  <View
    style={[
      { width: 28, height: 28, backgroundColor: background },
      tw('items-center justify-center rounded-md'),
    ]}
  >
    <TextComponentV45 variant="bodyMMedium" color={color} maxFontSizeMultiplier={boxedTextScale}>
      {mapIndexToAlphabet[place]}
    </TextComponentV45>
  </View>
);
