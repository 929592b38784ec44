import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { QuizField } from '../QuizField';
import { QuizPage } from '../QuizPage';
import { answerCountRules, MAX_ANSWERS, MAX_QUESTIONS, questionCountRules } from '../quizRules';
import { useGenerateQuiz } from './useGenerateQuiz';

/** Asks how large a quiz the service should write about a content. */
export function EntryQuiz({ route }: ScreenProps<'entry-quiz'>) {
  const t = useT();
  const { control, isFormValid, isGenerating, onNext } = useGenerateQuiz(route.params.postId);
  return (
    <QuizPage
      testID="entry_quiz"
      title={t('quiz:create_quiz')}
      action={{
        label: 'common:btn_next',
        disabled: !isFormValid || isGenerating,
        loading: isGenerating,
        onPress: () => void onNext(),
      }}
    >
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>
        <TextComponentV45.H5SemiBold useI18n>
          quiz:enter_number_of_questions_answers_quiz
        </TextComponentV45.H5SemiBold>
        <QuizField
          control={control}
          name="numberOfQuestions"
          rules={questionCountRules}
          testID="entry_quiz.questions"
          label={t('quiz:input_title_number_question')}
          placeholder={t('quiz:input_number_question_placeholder', { max: MAX_QUESTIONS })}
          inputMode="numeric"
        />
        <QuizField
          control={control}
          name="numberOfAnswers"
          rules={answerCountRules}
          testID="entry_quiz.answers"
          label={t('quiz:input_title_number_answer')}
          placeholder={t('quiz:input_number_answer_placeholder', { max: MAX_ANSWERS })}
          inputMode="numeric"
        />
      </FormScroll>
      <KeyboardSpacer />
    </QuizPage>
  );
}
