import { useEffect, useState } from 'react';

import type { QuizRecord } from '../../../api/quizTypes';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { type QuizInformation, useQuizzesStore } from '../../../store/quiz/quizzesStore';
import { QuizField } from '../QuizField';
import { QuizPage } from '../QuizPage';
import { MAX_LETTERS, MAX_QUESTIONS, MAX_TITLE_LETTERS, shownCountRules, titleRules } from '../quizRules';
import { HeldQuiz } from './HeldQuiz';
import { useGenerateQuiz } from './useGenerateQuiz';

const keep = (values: QuizInformation) => useQuizzesStore.getState().actions.setFormGenerateQuiz(values);

function QuizInformationForm({ quiz }: { quiz: QuizRecord }) {
  const t = useT();
  const [defaults] = useState(() => {
    const typed = useQuizzesStore.getState().formGenerateQuiz;
    const { title, description, numberOfQuestionsDisplay } = { ...quiz, ...typed };
    return { title, description, numberOfQuestionsDisplay: numberOfQuestionsDisplay?.toString() ?? null };
  });
  const { control, isFormValid, loading, onPublishOrSaveQuiz, trigger } = useGenerateQuiz(
    quiz.contentId ?? '',
    defaults,
    false,
  );
  const isCreate = quiz.status !== 'PUBLISHED';
  useEffect(() => {
    void trigger('numberOfQuestionsDisplay'); // there may be fewer questions by now
  }, [trigger]);
  return (
    <QuizPage
      testID="publish_quiz"
      title={t('quiz:quiz_information')}
      action={{
        label: isCreate ? 'common:btn_create' : 'common:btn_save',
        disabled: !isFormValid || loading,
        loading,
        onPress: () => void onPublishOrSaveQuiz(quiz.id, isCreate),
      }}
    >
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>
        <QuizField
          control={control}
          name="title"
          rules={titleRules}
          testID="publish_quiz.title"
          label={t('quiz:input_title')}
          placeholder={t('quiz:input_title_placeholder')}
          maxLength={MAX_TITLE_LETTERS}
          onType={(title) => keep({ title })}
        />
        <QuizField
          control={control}
          name="description"
          testID="publish_quiz.description"
          label={t('quiz:input_description')}
          placeholder={t('quiz:input_description_placeholder')}
          multiline
          maxLength={MAX_LETTERS}
          onType={(description) => keep({ description })}
        />
        <DividerV45 />
        <QuizField
          control={control}
          name="numberOfQuestionsDisplay"
          rules={shownCountRules(quiz.questions?.length ?? 0)}
          testID="publish_quiz.shown"
          label={`${t('quiz:input_title_number_question')} (${t('common:text_optional')})`}
          placeholder={t('quiz:input_number_question_placeholder', { max: MAX_QUESTIONS })}
          helperText={t('quiz:title_describe_question_display')}
          inputMode="numeric"
          onType={(text) => keep({ numberOfQuestionsDisplay: Number(text) || null })}
        />
      </FormScroll>
      <KeyboardSpacer />
    </QuizPage>
  );
}

/** Names a quiz, and makes it public. What is typed stays until the questions below are closed, too. */
export const PublishQuiz = ({ route }: ScreenProps<'publish-quiz'>) => (
  <HeldQuiz quizId={route.params.quizId}>{(quiz) => <QuizInformationForm quiz={quiz} />}</HeldQuiz>
);
