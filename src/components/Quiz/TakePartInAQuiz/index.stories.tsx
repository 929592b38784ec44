import { View } from 'react-native';

import type { QuizReference } from '../../../api/contentTypes';
import { tw } from '../../../baseComponents/v4.5/tw';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { TakePartInAQuiz } from './TakePartInAQuiz';

export default { title: 'base/v4.5/TakePartInAQuiz', component: TakePartInAQuiz } satisfies StoryMeta;

const highestScore = { quizParticipantId: '0b1f3f4e-6a5c-4d0e-9a44-5f6b0f6f7d21', score: 90 };
const quiz = {
  contentId: '5b8e6f0a-2c39-4b5e-8a34-9d1c7e2f4a60',
  createdAt: '2024-03-11T08:15:30.000+00:00',
  updatedAt: '2024-03-11T08:20:10.000+00:00',
  description:
    'A ZIP file keeps many files in one. Each of them is compressed on its own. A list at the end tells where they lie. That is why one can be taken out without reading the others.',
  id: 'c7d2a9b4-1e8f-4f63-b0a5-3a6d9e8c7b12',
  questions: [],
  title: 'What do you know about the ZIP file format?',
};
const stats = { quizId: quiz.id, contentId: quiz.contentId, passParticipants: 0, failParticipants: 1 };

const getMockQuiz = (
  genStatus: string,
  status: QuizReference['status'],
  hasStats = false,
): QuizReference => ({ ...quiz, genStatus, status, stats: hasStats ? stats : null });
const getMockScore = (score: number) => ({ ...highestScore, score });

const published = getMockQuiz('PROCESSED', 'PUBLISHED');
const cards = [
  { quiz: published },
  { quiz: published, quizHighestScore: getMockScore(33) },
  { quiz: published, quizHighestScore: getMockScore(100) },
  { quiz: published, quizHighestScore: highestScore, unavailable: true },
  { quiz: getMockQuiz('PROCESSING', 'DRAFT') },
  { quiz: getMockQuiz('PENDING', 'DRAFT') },
  { quiz: getMockQuiz('PROCESSED', 'DRAFT') },
  { quiz: getMockQuiz('FAILED', 'DRAFT') },
  { quiz: getMockQuiz('PROCESSED', 'PUBLISHED', true) },
];

const ComponentOverview = () => (
  <View style={tw('bg-white')}>
    {cards.map((card, place) => (
      <TakePartInAQuiz
        key={place}
        {...card}
        contentId={quiz.contentId}
        draftQuizShown
        className="mb-extraLarge"
      />
    ))}
  </View>
);

export const All_Overview = getStoryComponent(ComponentOverview);
