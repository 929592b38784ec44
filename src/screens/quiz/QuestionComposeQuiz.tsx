import { View } from 'react-native';

import type { QuizQuestionRecord } from '../../api/quizTypes';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { rootNavigation } from '../../navigation/navigation';
import { LetterTile } from './LetterTile';

const { green, purple, neutral } = colorPalette;

function QuestionHeader({ questionIndex, onPressEdit }: { questionIndex: number; onPressEdit?: () => void }) {
  const t = useT();
  const name = `${t('quiz:question')} ${questionIndex + 1}`;
  return (
    <View style={[{ minHeight: 32 }, tw('flex-row items-center justify-between')]}>
      <TextComponentV45.BodyMSemiBold>{name}</TextComponentV45.BodyMSemiBold>
      {onPressEdit && (
        <IconButtonComponent.Quaternary
          icon="iconPenV45"
          aria-label={`${t('common:btn_edit')}: ${name}`}
          onPress={onPressEdit}
        />
      )}
    </View>
  );
}

interface QuestionContentProps {
  questionItem: QuizQuestionRecord;
  /** The marked answers are those that a member has picked, not the right ones. */
  isTakeQuizReview?: boolean;
}

export function QuestionContent({ questionItem, isTakeQuizReview = false }: QuestionContentProps) {
  const spoken = useSpoken();
  const color = isTakeQuizReview ? purple[50] : green[50];
  return (
    <View style={tw('gap-small')}>
      <TextComponentV45.BodyMRegular>{questionItem.content}</TextComponentV45.BodyMRegular>
      {questionItem.answers.map(({ id, content, isCorrect }, place) => (
        <View
          key={id ?? place}
          accessible
          aria-label={
            isCorrect ? `${content} (${spoken(isTakeQuizReview ? 'ownAnswer' : 'rightAnswer')})` : content
          }
          style={tw('flex-row gap-small')}
        >
          <LetterTile
            place={place}
            color={isCorrect ? color : neutral[40]}
            background={isCorrect ? (isTakeQuizReview ? purple[5] : green[2]) : undefined}
          />
          <TextComponentV45
            variant={isCorrect ? 'bodyMMedium' : 'bodyMRegular'}
            color={isCorrect ? color : neutral[40]}
            className="flex-1"
            style={{ paddingTop: 3 }}
          >
            {content}
          </TextComponentV45>
        </View>
      ))}
    </View>
  );
}

interface QuestionComposeQuizProps extends QuestionContentProps {
  quizId: string;
  /** From 0. */
  questionIndex: number;
}

/** One question with its answers. */
export function QuestionComposeQuiz({ quizId, questionIndex, ...content }: QuestionComposeQuizProps) {
  const edit = () => rootNavigation.navigate('compose-question', { questionIndex, quizId });
  return (
    <View style={tw('gap-tiny px-large py-base')}>
      <QuestionHeader
        questionIndex={questionIndex}
        onPressEdit={content.isTakeQuizReview ? undefined : edit}
      />
      <QuestionContent {...content} />
    </View>
  );
}
