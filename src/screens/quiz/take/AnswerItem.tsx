import { View } from 'react-native';

import type { QuizAnswerRecord } from '../../../api/quizTypes';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LetterTile } from '../LetterTile';

interface AnswerItemProps {
  index: number;
  data: QuizAnswerRecord;
  onPress: (answer: QuizAnswerRecord) => void;
  /** The member has picked it. */
  isCorrect: boolean;
}

const { purple, neutral, white } = colorPalette;

/** An answer to pick. It can be picked without a connection, too. */
export const AnswerItem = ({ index, data, onPress, isCorrect }: AnswerItemProps) => (
  <View style={tw('flex-row items-center gap-small')}>
    <LetterTile
      place={index}
      color={isCorrect ? purple[50] : neutral[40]}
      background={isCorrect ? purple[5] : undefined}
    />
    <ButtonV45
      role="radio"
      aria-checked={isCorrect}
      aria-label={data.content}
      ignoreInternet
      onPress={() => {
        if (!isCorrect) onPress(data);
      }}
      className="flex-1 justify-center rounded-base border px-large py-base"
      style={{
        minHeight: 48,
        borderColor: isCorrect ? purple[50] : neutral[5],
        backgroundColor: isCorrect ? purple[50] : white,
      }}
    >
      <TextComponentV45.BodyMRegular color={isCorrect ? white : neutral[60]}>
        {data.content}
      </TextComponentV45.BodyMRegular>
    </ButtonV45>
  </View>
);
