import { useState } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import type { QuizAnswerRecord, QuizQuestionRecord, QuizRecord } from '../../../api/quizTypes';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { t } from '../../../locales/i18n';
import { showAlert } from '../../../store/modalStore';
import { useQuizzesStore } from '../../../store/quiz/quizzesStore';

export interface QuestionForm {
  content: string;
  answers: QuizAnswerRecord[];
}

export const newAnswer = { content: '', isCorrect: false };
const newQuestion: QuizQuestionRecord = { content: '', answers: [newAnswer, newAnswer] };

export const formatAnswers = (answers: QuizAnswerRecord[]) =>
  answers.map((answer) => ({ ...answer, content: answer.content.trim() }));

/** Told where the first thing stands that keeps a question from being saved. */
type OnValidateError = (field: 'question' | 'answers', place?: number) => void;

/** A question under edit. Without a place it is a new one. */
export function useComposeQuestion(quiz: QuizRecord, questionIndex?: number) {
  const count = quiz.questions?.length ?? 0;
  // The list may change meanwhile: the question stays the one that was opened.
  const [{ question, number }] = useState(() => {
    const existing = questionIndex === undefined ? undefined : quiz.questions?.[Number(questionIndex)];
    return { question: existing ?? newQuestion, number: (existing ? Number(questionIndex) : count) + 1 };
  });
  const { id } = question;
  const methods = useForm<QuestionForm>({
    mode: 'onChange',
    defaultValues: { content: question.content, answers: question.answers },
  });
  const { control, handleSubmit } = methods;
  const { isDirty } = useFormState({ control });
  const loading = useQuizzesStore((state) => state.loading);
  const answers = useWatch({ control, name: 'answers' });
  const hasCorrect = answers.some(({ isCorrect }) => isCorrect);
  const [isMissing, setMissing] = useState(false);
  if (isMissing && hasCorrect) setMissing(false);
  const finish = useLeaveQuestion(isDirty);

  const save = (form: QuestionForm) => {
    const quizId = quiz.id;
    const { createQuestionQuiz, editQuestionQuiz } = useQuizzesStore.getState().actions;
    const changed = { ...question, content: form.content.trim(), answers: formatAnswers(form.answers) };
    void (id ? editQuestionQuiz(quizId, { ...changed, id }) : createQuestionQuiz(quizId, changed));
  };
  const onSave = (onValidateError: OnValidateError) =>
    handleSubmit(
      (form) => {
        Keyboard.dismiss();
        if (form.answers.some(({ isCorrect }) => isCorrect)) return save(form);
        setMissing(true);
        onValidateError('answers');
      },
      (errors) => {
        if (!hasCorrect) setMissing(true);
        if (errors.content) return onValidateError('question');
        const place = answers.findIndex((_, index) => errors.answers?.[index]);
        onValidateError('answers', place);
      },
    )();

  const onRemoveQuestion = () => {
    Keyboard.dismiss();
    if (!id && !isDirty) return finish();
    showAlert({
      useV45: true,
      title: t('quiz:alert_title_delete_question', { number }),
      content: t('quiz:alert_content_delete_question', { number }),
      cancelBtn: true,
      confirmLabel: 'common:btn_delete',
      confirmBtnProps: { type: 'ghost', variant: 'destructive' },
      onConfirm: () => {
        if (id) void useQuizzesStore.getState().actions.deleteQuestionQuiz(quiz.id, id);
        else finish();
      },
    });
  };

  return {
    methods,
    isNew: !id,
    /** From 1. */
    number,
    enabledBtnSave: !loading && isDirty,
    loading,
    needToChooseCorrectAnswer: isMissing,
    onSave,
    onRemoveQuestion,
  };
}
