import { useState } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useSpoken } from '../../../locales/spoken';
import { LetterTile } from '../LetterTile';
import { QuizField } from '../QuizField';
import { mapIndexToAlphabet, MAX_LETTERS, textRules } from '../quizRules';
import type { QuestionForm } from './useComposeQuestion';

const { green, neutral } = colorPalette;

interface TextAreaProps {
  name: 'content' | `answers.${number}.content`;
  label: string;
  placeholder: string;
  testID: string;
}

/** Counts the letters only while one writes in it. */
export function TextArea({ label, ...props }: TextAreaProps) {
  const { control } = useFormContext<QuestionForm>();
  const [isFocused, setFocused] = useState(false);
  return (
    <QuizField
      control={control}
      rules={textRules}
      multiline
      maxLength={MAX_LETTERS}
      showsCounter={isFocused}
      isFocus={isFocused}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      aria-label={label}
      {...props}
    />
  );
}

interface AnswerFieldProps {
  answerIndex: number;
  isOnly: boolean;
  remove: (answerIndex: number) => void;
  /** Told how far down the row stands. */
  onLayoutAnswerView: (answerIndex: number, y: number) => void;
}

export function AnswerField({ answerIndex, isOnly, remove, onLayoutAnswerView }: AnswerFieldProps) {
  const t = useT();
  const spoken = useSpoken();
  const { control, getValues, setValue } = useFormContext<QuestionForm>();
  const { field } = useController({ control, name: `answers.${answerIndex}.isCorrect` });
  const isCorrect = Boolean(field.value);
  const letter = mapIndexToAlphabet[answerIndex];
  const choose = () => {
    for (const place of getValues('answers').keys()) {
      setValue(`answers.${place}.isCorrect`, place === answerIndex, { shouldDirty: true });
    }
  };
  return (
    <View
      onLayout={({ nativeEvent }) => onLayoutAnswerView(answerIndex, nativeEvent.layout.y)}
      style={tw('flex-row gap-small')}
    >
      <View style={tw('pt-small')}>
        <LetterTile
          place={answerIndex}
          color={isCorrect ? green[50] : neutral[40]}
          background={isCorrect ? green[2] : undefined}
        />
      </View>
      <View style={tw('flex-1')}>
        <TextArea
          name={`answers.${answerIndex}.content`}
          testID={`compose_question.answer_${letter}`}
          label={`${t('quiz:input_title_number_answer')} ${letter}`}
          placeholder={t('quiz:enter_answer_placeholder')}
        />
      </View>
      <View style={tw('flex-row gap-tiny pt-xSmall')}>
        <IconButtonComponent.Quaternary
          icon="iconCheckOutlined"
          iconColor={isCorrect ? colorPalette.white : neutral[40]}
          aria-label={`${spoken('rightAnswer')}: ${letter}`}
          aria-pressed={isCorrect}
          testID={`compose_question.correct_${letter}`}
          ignoreInternet
          onPress={choose}
          className={isCorrect ? 'bg-green-50' : undefined}
        />
        <IconButtonComponent.Quaternary
          icon="iconCloseV45"
          aria-label={`${t('common:text_remove')}: ${letter}`}
          testID={`compose_question.remove_${letter}`}
          ignoreInternet
          disabled={isCorrect || isOnly}
          onPress={() => remove(answerIndex)}
        />
      </View>
    </View>
  );
}
