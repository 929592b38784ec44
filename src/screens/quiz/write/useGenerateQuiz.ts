import { useForm, useFormState } from 'react-hook-form';

import { askToDiscardChanges, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { rootNavigation } from '../../../navigation/navigation';
import { usePostsStore } from '../../../store/content/postsStore';
import { useQuizzesStore } from '../../../store/quiz/quizzesStore';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { showGroupsWithoutPermission } from './showAlertAudienceListWithNoPermissionQuiz';

/** As typed. */
export interface GenerateQuizForm {
  title?: string | null;
  description?: string | null;
  numberOfQuestions: string;
  numberOfAnswers: string;
  numberOfQuestionsDisplay: string | null;
}

const trimmed = (text?: string | null) => (text ? text.trim() : text);

export const buildGenerateQuizParams = (values: GenerateQuizForm, contentId: string) => ({
  contentId,
  title: trimmed(values.title),
  description: trimmed(values.description),
  numberOfQuestions: Number(values.numberOfQuestions),
  numberOfAnswers: Number(values.numberOfAnswers),
  numberOfQuestionsDisplay: values.numberOfQuestionsDisplay ? Number(values.numberOfQuestionsDisplay) : null,
});

/** The form of both pages that ask about a quiz as a whole, and what they do with it. */
export function useGenerateQuiz(
  contentId: string,
  defaults: Partial<GenerateQuizForm> = {},
  asksOnBack = true,
) {
  const { control, handleSubmit, trigger } = useForm<GenerateQuizForm>({
    mode: 'onChange',
    defaultValues: {
      title: '',
      description: '',
      numberOfQuestions: '10',
      numberOfAnswers: '4',
      numberOfQuestionsDisplay: null,
      ...defaults,
    },
  });
  const { isValid, isDirty } = useFormState({ control });
  const isGenerating = useQuizzesStore((state) => state.isGenerating);
  const loading = useQuizzesStore((state) => state.loading);
  const finish = useLeaveQuestion(isDirty, (leave, _, isLink) =>
    asksOnBack || isLink ? askToDiscardChanges(leave) : leave(),
  );

  const onNext = handleSubmit((values) => {
    const { numberOfQuestions, numberOfAnswers } = buildGenerateQuizParams(values, contentId);
    const params = { contentId, numberOfQuestions, numberOfAnswers };
    void useQuizzesStore.getState().actions.generateQuiz(
      params,
      ({ id }) => finish(() => rootNavigation.replace('compose-quiz', { quizId: id })),
      (failure) => showGroupsWithoutPermission(failure, contentId),
    );
  });

  const onPublishOrSaveQuiz = (quizId: string, isCreate: boolean) =>
    handleSubmit((values) => {
      const { title, description, numberOfQuestionsDisplay } = buildGenerateQuizParams(values, contentId);
      void useQuizzesStore.getState().actions.editQuiz({
        quizId,
        params: {
          title,
          description,
          numberOfQuestionsDisplay,
          ...(isCreate && { status: 'PUBLISHED' as const }),
        },
        onSuccess: (answer) => {
          trackEvent({
            event: isCreate ? TrackingEvent.QUIZ_CREATED : TrackingEvent.QUIZ_EDITED,
            properties: {
              content_type: usePostsStore.getState().posts[contentId]?.type,
              question_gens_number: answer.data?.questions?.length,
              question_display_number: numberOfQuestionsDisplay,
            },
          });
          showToastSuccess(answer);
          finish(() => rootNavigation.pop(2)); // with the questions below it
        },
      });
    })();

  return { control, isFormValid: isValid, isGenerating, loading, onNext, onPublishOrSaveQuiz, trigger };
}
