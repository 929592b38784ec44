import { type ComponentRef, useRef } from 'react';
import { FormProvider, useFieldArray } from 'react-hook-form';
import { type ScrollView, View } from 'react-native';

import type { QuizRecord } from '../../../api/quizTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { QuizPage } from '../QuizPage';
import { MAX_ANSWERS } from '../quizRules';
import { AnswerField, TextArea } from './AnswerField';
import { HeldQuiz } from './HeldQuiz';
import { newAnswer, useComposeQuestion } from './useComposeQuestion';

function QuestionField({ number, remove }: { number: number; remove: () => void }) {
  const t = useT();
  return (
    <View style={tw('flex-row gap-small')}>
      <TextComponentV45.BodyMSemiBold className="pt-base">{`${number}.`}</TextComponentV45.BodyMSemiBold>
      <View style={tw('flex-1')}>
        <TextArea
          name="content"
          testID="compose_question.question"
          label={t('quiz:question')}
          placeholder={t('quiz:enter_question_placeholder')}
        />
      </View>
      <IconButtonComponent.Quaternary
        icon="iconCloseV45"
        aria-label={t('quiz:alert_title_delete_question', { number })}
        testID="compose_question.delete"
        onPress={remove}
        className="mt-xSmall"
      />
    </View>
  );
}

const MissingAnswer = () => (
  <View role="alert" style={tw('flex-row items-center gap-tiny')}>
    <Icon icon="iconAlertSystemInfo" size={14} tintColor={colorPalette.red[40]} />
    <TextComponentV45.BodySRegular useI18n color={colorPalette.red[40]} className="flex-1">
      quiz:please_select_correct_answer
    </TextComponentV45.BodySRegular>
  </View>
);

function QuestionEditor({ quiz, questionIndex }: { quiz: QuizRecord; questionIndex?: number }) {
  const t = useT();
  const question = useComposeQuestion(quiz, questionIndex);
  const { methods, isNew, number, enabledBtnSave, loading, needToChooseCorrectAnswer } = question;
  const { fields, append, remove } = useFieldArray({
    control: methods.control,
    name: 'answers',
    keyName: 'key', // answers have ids of their own
  });
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const rows = useRef<number[]>([]);
  const showMistake = (field: 'question' | 'answers', place?: number) => {
    if (field === 'question') scroll.current?.scrollTo({ y: 0 });
    // What is missing is told at the end, once it is drawn.
    else if (place === undefined) requestAnimationFrame(() => scroll.current?.scrollToEnd());
    else scroll.current?.scrollTo({ y: rows.current[place] ?? 0 });
  };
  return (
    <QuizPage
      testID="compose_question"
      title={isNew ? t('quiz:add_question') : t('quiz:edit_the_question_number', { number })}
      action={{
        label: 'common:btn_save',
        disabled: !enabledBtnSave,
        loading,
        onPress: () => void question.onSave(showMistake),
      }}
    >
      <FormProvider {...methods}>
        <FormScroll panelRef={scroll} contentContainerStyle={tw('p-large gap-base')}>
          <QuestionField number={number} remove={question.onRemoveQuestion} />
          {fields.map(({ key }, place) => (
            <AnswerField
              key={key}
              answerIndex={place}
              isOnly={fields.length === 1}
              remove={remove}
              onLayoutAnswerView={(index, y) => (rows.current[index] = y)}
            />
          ))}
          {fields.length < MAX_ANSWERS && (
            <View style={tw('items-start')}>
              <ButtonV45.Tertiary
                type="subtle"
                useI18n
                icon="iconAdd"
                ignoreInternet
                testID="compose_question.add"
                onPress={() => append(newAnswer, { shouldFocus: false })}
              >
                quiz:add_answer
              </ButtonV45.Tertiary>
            </View>
          )}
          {needToChooseCorrectAnswer && <MissingAnswer />}
        </FormScroll>
      </FormProvider>
      <KeyboardSpacer />
    </QuizPage>
  );
}

/** One question of a quiz: its text, its answers, and which of them is right. */
export const ComposeQuestion = ({ route: { params } }: ScreenProps<'compose-question'>) => (
  <HeldQuiz quizId={params.quizId}>
    {(quiz) => <QuestionEditor quiz={quiz} questionIndex={params.questionIndex} />}
  </HeldQuiz>
);
