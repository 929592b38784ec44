import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { QuizAnswerRecord, QuizQuestionRecord, QuizUserAnswerRecord } from '../../../api/quizTypes';
import { askToLeave, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { rootNavigation } from '../../../navigation/navigation';
import { quizRouteNames } from '../../../navigation/routeNames';
import { endTry, type QuizPlace, saveAnswers, submit, watchTry } from './attempt';
import { isOver, useTakeQuizStore } from './takeQuizStore';

/** Marks what the member has picked. */
export const mapQuestionReview = (
  answers: QuizUserAnswerRecord[] = [],
  questions: QuizQuestionRecord[] = [],
): QuizQuestionRecord[] =>
  questions.map((question) => {
    const picked = answers.find(({ questionId }) => questionId === question.id);
    return {
      ...question,
      answers: question.answers.map((answer) =>
        answer.id === picked?.answerId ? { ...answer, isCorrect: true } : answer,
      ),
    };
  });

/** Several pages of one try lie on top of each other. Only the one in front saves, hands in and watches the time. */
function useWatch({ quizId, contentId }: QuizPlace, runningId?: string | null) {
  const isInFront = useIsFocused();
  const userAnswers = useTakeQuizStore((state) => state.takingQuiz[runningId ?? '']?.userAnswers);
  const hasEnded = useTakeQuizStore((state) => isOver(state.participantResult[runningId ?? '']));
  const id = isInFront && runningId;
  useEffect(() => {
    if (!id) return;
    if (hasEnded) endTry({ quizId, contentId }, id);
    else void saveAnswers(id);
  }, [id, userAnswers, hasEnded, quizId, contentId]);
  useEffect(() => {
    if (!id || hasEnded) return;
    const timer = setInterval(() => watchTry({ quizId, contentId }, id), 1000);
    return () => clearInterval(timer);
  }, [id, hasEnded, quizId, contentId]);
}

/** A try at a quiz, as the pages on which it is taken and reviewed see it. */
export function useTakeQuiz(place: QuizPlace) {
  const { quizId, contentId } = place;
  const runningId = useTakeQuizStore((state) => state.quizParticipants[quizId]);
  // What has ended stays on screen until the result covers it.
  const [shownId, setShownId] = useState(runningId);
  if (runningId && runningId !== shownId) setShownId(runningId);
  const id = runningId ?? shownId ?? '';
  const isPrepareTakingQuiz = useTakeQuizStore((state) => state.isPrepareTakingQuiz);
  const hasFailed = useTakeQuizStore((state) => state.hasFailed);
  const taking = useTakeQuizStore((state) => state.takingQuiz[id]);
  const record = useTakeQuizStore((state) => state.participantResult[id]);
  useWatch(place, runningId);

  const { questions = [] } = record ?? {};
  const { currentQuestionIndex = 0, userAnswers = [] } = taking ?? {};
  const currentQuestion = questions[currentQuestionIndex];
  const { onNext, onPrevious, addToUserAnswers } = useTakeQuizStore.getState().actions;
  return {
    record,
    isPrepareTakingQuiz: !record || isPrepareTakingQuiz,
    /** Nothing can be shown before it is asked for again. */
    hasFailed: hasFailed && !record && !isPrepareTakingQuiz,
    currentQuestionIndex,
    currentQuestion,
    totalQuestion: questions.length,
    enableButtonPrevious: currentQuestionIndex !== 0,
    questionChoosedAnswer: userAnswers.find(({ questionId }) => questionId === currentQuestion?.id),
    questionReviews: mapQuestionReview(userAnswers, questions),
    onPressNextQuestion: () => {
      if (currentQuestionIndex < questions.length - 1) onNext(id);
      else rootNavigation.navigate('take-quiz-review', { quizId, participantId: id, contentId });
    },
    onPressPreviousQuestion: () => onPrevious(id),
    onPickAnswer: (answer: QuizAnswerRecord) =>
      addToUserAnswers(id, { questionId: currentQuestion?.id ?? '', answerId: answer.id ?? '' }),
    onSubmit: () => void submit(place, id),
  };
}

/** Asks before a running try is left. What was picked stays with the service, and so does its time. */
export function useQuitQuestion(quizId: string, quit: () => void) {
  const navigation = useNavigation();
  useLeaveQuestion(true, (leave, finish, isLink) => {
    // The review above the questions has asked already.
    const hasAsked =
      !navigation.isFocused() &&
      rootNavigation.current?.getCurrentRoute()?.name === quizRouteNames.takeQuizReview;
    if (hasAsked || !useTakeQuizStore.getState().quizParticipants[quizId]) return leave();
    askToLeave({
      title: 'quiz:alert_title_discard_quiz',
      content: 'quiz:alert_content_discard_quiz',
      confirmLabel: 'quiz:btn_exit',
      onConfirm: () => (isLink ? leave() : finish(quit)),
    });
  });
}
