import { t, type TextKey } from '../../locales/i18n';

export const MAX_QUESTIONS = 50;
export const MAX_ANSWERS = 6;
/** Of a question, an answer and a description. */
export const MAX_LETTERS = 255;
export const MAX_TITLE_LETTERS = 64;

/** The letter before an answer, by its place. */
export const mapIndexToAlphabet = ['A', 'B', 'C', 'D', 'E', 'F'];

/** A form's rule passes, or says what is wrong. */
type Rule = (value?: string | null) => true | string;
export type Rules = Record<string, Rule>;

export const rule =
  (fits: (value: string) => boolean, message: TextKey, values?: object): Rule =>
  (value) =>
    fits(value ?? '') || t(message, values as Record<string, number>);

export const filled = (message: TextKey) => rule((value) => value !== '', message);
export const validateSpaceTrap = rule((value) => value.trim() !== '', 'quiz:this_field_must_not_be_empty');
export const validateIntegerNumber = rule(
  (value) => Number.isInteger(Number(value)),
  'quiz:enter_an_integer',
);

export const textRules: Rules = {
  required: filled('quiz:this_field_must_not_be_empty'),
  validateSpaceTrap,
};
export const titleRules: Rules = { required: filled('quiz:title_is_required'), validateSpaceTrap };

export const questionCountRules: Rules = {
  required: filled('quiz:question_is_required'),
  validateIntegerNumber,
  least: rule((value) => Number(value) > 0, 'quiz:the_question_must_be_greater_than_0'),
  most: rule((value) => Number(value) <= MAX_QUESTIONS, 'quiz:number_of_questions_should_not_exceed', {
    max: MAX_QUESTIONS,
  }),
};
export const answerCountRules: Rules = {
  required: filled('quiz:answer_is_required'),
  validateIntegerNumber,
  least: rule((value) => Number(value) > 0, 'quiz:the_answers_must_be_greater_than_0'),
  most: rule((value) => Number(value) <= MAX_ANSWERS, 'quiz:number_of_answers_should_not_exceed', {
    max: MAX_ANSWERS,
  }),
};
/** Without a number, all questions are shown. */
export const shownCountRules = (questions: number): Rules => ({
  validateIntegerNumber,
  least: rule((value) => !value || Number(value) > 0, 'quiz:the_question_must_be_greater_than_0'),
  most: rule((value) => Number(value) <= questions, 'quiz:cannot_exceed_the_number_of_questions_above'),
});
