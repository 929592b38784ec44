import type { ContentActor, PostType, QuizReference } from './contentTypes';

export type QuizStatus = 'PENDING' | 'DRAFT' | 'PUBLISHED';
/** How far the service is with writing the questions. */
export type GenStatus = 'PENDING' | 'PROCESSING' | 'PROCESSED' | 'FAILED';
/** Which list of the member's own quizzes. */
export type AttributeQuiz = 'DRAFT' | 'PUBLISHED';
export type ContentQuiz = 'ALL' | 'POST' | 'ARTICLE';
export type ResultStatus = 'PASS' | 'FAIL';

export interface QuizAnswerRecord {
  /** None before it is saved. */
  id?: string;
  content: string;
  /** Told to the author only. */
  isCorrect?: boolean;
}

/** The service may send further fields. They go back as they came. */
export interface QuizQuestionRecord {
  id?: string;
  content: string;
  /** In their order, which letters them. */
  answers: QuizAnswerRecord[];
}

export interface QuizRecord extends Omit<QuizReference, 'numberOfQuestionsDisplay'> {
  contentId?: string;
  genStatus?: GenStatus;
  /** How many questions a member is asked; all, when the author has set none. */
  numberOfQuestionsDisplay?: number | null;
  questions?: QuizQuestionRecord[];
  /** Set on this device only. */
  deleted?: boolean;
}

export interface QuizUserAnswerRecord {
  questionId: string;
  answerId: string;
}

/** One try of a member at a quiz. */
export interface QuizParticipantRecord {
  questions?: QuizQuestionRecord[];
  userAnswers?: QuizUserAnswerRecord[];
  startedAt?: string;
  /** Seconds. */
  timeLimit?: number;
  /** Empty while it runs. */
  finishedAt?: string | null;
  /** In percent, once it has ended. */
  score?: number | null;
  title?: string | null;
  description?: string | null;
  content?: { type?: PostType };
  totalTimes?: number;
  totalAnswers?: number;
}

export interface QuizSummaryRecord {
  contentId: string | null;
  participants?: { total?: number; pass?: number; fail?: number };
}

export interface ScoreboardEntryRecord {
  id: string;
  actor?: ContentActor;
  status?: ResultStatus;
  score?: number;
  createdAt?: string;
}
