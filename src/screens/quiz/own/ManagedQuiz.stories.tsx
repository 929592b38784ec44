import { View } from 'react-native';

import type { QuizReference } from '../../../api/contentTypes';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ManagedQuiz } from './ManagedQuiz';

export default { title: 'more/ManagedQuiz' } satisfies StoryMeta;

const quizzes: Partial<QuizReference>[] = [
  { status: 'DRAFT', genStatus: 'PROCESSING' },
  { status: 'DRAFT', genStatus: 'FAILED', title: 'What do sourdough starters eat?' },
  { status: 'PUBLISHED', title: 'How well do you know the harbour?' },
  {
    status: 'PUBLISHED',
    title: 'How well do you know the harbour?',
    stats: { passParticipants: 5, failParticipants: 2 },
  },
];

export const Quizzes = getStoryComponent(() => (
  <View style={{ gap: 24 }}>
    {quizzes.map((quiz, place) => (
      <ManagedQuiz
        key={place}
        quiz={{ id: `${place}`, ...quiz }}
        contentId="c"
        onEdit={() => {}}
        onDelete={() => {}}
      />
    ))}
  </View>
));
