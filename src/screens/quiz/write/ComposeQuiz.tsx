import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { AppState, FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { QuizQuestionRecord, QuizRecord } from '../../../api/quizTypes';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { ToastType } from '../../../config/toastType';
import { useT } from '../../../locales/i18n';
import { EVENT_SOCKET_OPENED, rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { deviceEvents } from '../../../platform/deviceEvents';
import { showToast } from '../../../store/modalStore';
import { useQuizzesStore } from '../../../store/quiz/quizzesStore';
import { QuestionComposeQuiz } from '../QuestionComposeQuiz';
import { QuizPage } from '../QuizPage';
import { MAX_QUESTIONS } from '../quizRules';
import { GeneratingQuiz, GeneratingQuizFailed } from './GeneratingQuiz';

const isInTheMaking = (quiz?: QuizRecord) =>
  quiz?.genStatus === 'PENDING' || quiz?.genStatus === 'PROCESSING';

const load = (quizId: string, isShowLoading = true) =>
  void useQuizzesStore.getState().actions.getQuizDetail({ quizId, isShowLoading });

/** Loads the quiz anew, and keeps an eye on it while it is open. */
function useOpenQuiz(quizId: string, isGenerating: boolean) {
  const opened = useRef('');
  useLayoutEffect(() => {
    const { removeQuizLocal, setWaitingProcessingQuiz } = useQuizzesStore.getState().actions;
    setWaitingProcessingQuiz(quizId);
    // Under another page this one is laid out anew now and then: the quiz stays as it is.
    if (opened.current !== quizId) {
      opened.current = quizId;
      removeQuizLocal(quizId); // what was held may be old, and is not to be seen
      load(quizId);
    }
    return () => setWaitingProcessingQuiz(null);
  }, [quizId]);

  // Nothing is heard while the app sleeps or has no connection.
  useEffect(() => {
    if (!isGenerating) return;
    const look = () => load(quizId, false);
    const appState = AppState.addEventListener('change', (state) => {
      if (state === 'active') look();
    });
    const end = deviceEvents.on(EVENT_SOCKET_OPENED, look);
    return () => {
      appState.remove();
      end();
    };
  }, [quizId, isGenerating]);
  // Nor is anything heard under another page.
  useFocusEffect(() => {
    const { data, actions } = useQuizzesStore.getState();
    if (!isInTheMaking(data[quizId])) return;
    actions.setWaitingProcessingQuiz(quizId);
    load(quizId, false);
  });
}

/** The publish form begins with what the quiz has. */
function useFormOf(
  quizId: string,
  { title = null, description = null, numberOfQuestionsDisplay = null }: Partial<QuizRecord>,
) {
  useEffect(() => {
    const { setFormGenerateQuiz } = useQuizzesStore.getState().actions;
    setFormGenerateQuiz({ title, description, numberOfQuestionsDisplay });
  }, [quizId, title, description, numberOfQuestionsDisplay]);
}

function Questions({ quizId, questions }: { quizId: string; questions: QuizQuestionRecord[] }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      data={questions}
      keyExtractor={({ id }) => `question_${id}`}
      renderItem={({ item, index }) => (
        <QuestionComposeQuiz quizId={quizId} questionItem={item} questionIndex={index} />
      )}
      ItemSeparatorComponent={DividerV45}
      contentContainerStyle={{ paddingBottom: bottom + 16 }}
      ListFooterComponent={
        questions.length < MAX_QUESTIONS ? (
          <View style={tw('items-start px-large', questions.length ? 'pt-tiny' : 'pt-base')}>
            <ButtonV45.Tertiary
              type="subtle"
              useI18n
              icon="iconAdd"
              testID="compose_quiz.add"
              onPress={() => rootNavigation.navigate('compose-question', { quizId })}
            >
              quiz:add_question
            </ButtonV45.Tertiary>
          </View>
        ) : undefined
      }
    />
  );
}

const goBackFromMaking = () => {
  showToast({
    content: 'quiz:quiz_saved_to_draft',
    type: ToastType.SUCCESS,
    buttonText: 'quiz:draft_quiz',
    onButtonPress: () => rootNavigation.navigate('your-quiz', { type: 'DRAFT' }),
  });
  rootNavigation.goBack();
};

/** A quiz as the service has written it: its author reads, changes and completes the questions. */
export function ComposeQuiz({ route }: ScreenProps<'compose-quiz'>) {
  const { quizId } = route.params;
  const t = useT();
  const quiz = useQuizzesStore((state) => state.data[quizId]);
  const isLoading = useQuizzesStore((state) => state.isGettingQuizDetail[quizId]);
  const isAsking = useQuizzesStore((state) => state.isRegenerating[quizId]);
  const isThere = quiz !== undefined && !quiz.deleted;
  const isGenerating = isThere && (isAsking || isInTheMaking(quiz));
  const hasFailed = useQuizzesStore((state) => state.hasFailedDetail[quizId]);
  useOpenQuiz(quizId, isGenerating);
  useFormOf(quizId, quiz ?? {});

  const questions = quiz?.questions ?? [];
  const isListed = !isLoading && isThere && !isGenerating && quiz.genStatus !== 'FAILED';
  const body = () => {
    if (isLoading) return <LoadingIndicator size="large" className="flex-1" />;
    if (quiz?.deleted) return null;
    if (!isThere) return hasFailed && <LoadFailed onRetry={() => load(quizId)} style={tw('flex-1')} />;
    if (isGenerating) return <GeneratingQuiz />;
    if (isListed) return <Questions quizId={quizId} questions={questions} />;
    const { regenerateQuiz } = useQuizzesStore.getState().actions;
    return <GeneratingQuizFailed onPressRegenerate={() => void regenerateQuiz(quizId)} />;
  };
  return (
    <QuizPage
      testID="compose_quiz"
      title={t('quiz:quiz_review')}
      onBack={isGenerating ? goBackFromMaking : undefined}
      action={
        isListed
          ? {
              label: 'common:btn_next',
              disabled: !questions.length,
              onPress: () => rootNavigation.navigate('publish-quiz', { quizId }),
            }
          : undefined
      }
    >
      {body()}
    </QuizPage>
  );
}
