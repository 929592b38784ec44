import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { buttonHeights } from '../../../baseComponents/v4.5/Button/buttonLooks';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useT } from '../../../locales/i18n';
import { goHome } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { QuizPage } from '../QuizPage';
import { AnswerItem } from './AnswerItem';
import { openTry, type QuizPlace } from './attempt';
import { useTakeQuizStore } from './takeQuizStore';
import { useQuitQuestion, useTakeQuiz } from './useTakeQuiz';

/** The next visit begins with the first question. */
function backToFirst(quizId: string) {
  const { quizParticipants, actions } = useTakeQuizStore.getState();
  const id = quizParticipants[quizId];
  if (id) actions.resetDataTakingQuiz(id);
}

function Question(quiz: ReturnType<typeof useTakeQuiz>) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const foot = useToastFoot();
  const { currentQuestion, currentQuestionIndex: place, totalQuestion: total, questionChoosedAnswer } = quiz;
  return (
    <>
      <ScrollView key={place} contentContainerStyle={tw('p-large gap-base')}>
        <TextComponentV45.BodySSemiBold color={colorTokens.colorTextSubtitle}>
          {t('quiz:counter_title', { index: place + 1, total })}
        </TextComponentV45.BodySSemiBold>
        <TextComponentV45.H5SemiBold role="heading" className="mb-small">
          {currentQuestion?.content}
        </TextComponentV45.H5SemiBold>
        <View role="radiogroup" aria-label={currentQuestion?.content} style={tw('gap-base')}>
          {currentQuestion?.answers.map((answer, index) => (
            <AnswerItem
              key={answer.id}
              index={index}
              data={answer}
              onPress={quiz.onPickAnswer}
              isCorrect={answer.id === questionChoosedAnswer?.answerId}
            />
          ))}
        </View>
      </ScrollView>
      <View ref={foot} style={[tw('p-large gap-small'), { paddingBottom: bottom + 16 }]}>
        <ButtonV45.Primary
          size="large"
          useI18n
          ignoreInternet
          testID="take_quiz.next"
          onPress={quiz.onPressNextQuestion}
        >
          quiz:btn_next
        </ButtonV45.Primary>
        {/* “Next” keeps its place: who presses it again must not go back. */}
        <View style={{ minHeight: buttonHeights.large }}>
          {quiz.enableButtonPrevious && (
            <ButtonV45.Tertiary
              size="large"
              useI18n
              ignoreInternet
              testID="take_quiz.previous"
              onPress={quiz.onPressPreviousQuestion}
            >
              quiz:btn_previous
            </ButtonV45.Tertiary>
          )}
        </View>
      </View>
    </>
  );
}

/** Asks one question after the other. Every pick is saved at once. */
export const TakeQuiz = ({ route }: ScreenProps<'take-quiz'>) => (
  <Taking key={route.params.quizId} {...route.params} />
);

function Taking({ quizId, contentId }: QuizPlace) {
  const t = useT();
  const quiz = useTakeQuiz({ quizId, contentId });
  useQuitQuestion(quizId, goHome);
  useEffect(() => {
    let isOpen = true;
    void openTry({ quizId, contentId }, () => isOpen);
    return () => {
      isOpen = false;
      backToFirst(quizId);
    };
  }, [quizId, contentId]);
  return (
    <QuizPage testID="take_quiz" title={t('quiz:title_take_quiz')}>
      {quiz.hasFailed ? (
        <LoadFailed onRetry={() => void openTry({ quizId, contentId })} style={tw('flex-1')} />
      ) : quiz.isPrepareTakingQuiz ? (
        <LoadingIndicator size="large" className="flex-1" />
      ) : (
        <Question {...quiz} />
      )}
    </QuizPage>
  );
}
