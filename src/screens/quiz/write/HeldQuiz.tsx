import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import type { QuizRecord } from '../../../api/quizTypes';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { rootNavigation, useBackPressListener } from '../../../navigation/navigation';
import { useQuizzesStore } from '../../../store/quiz/quizzesStore';

interface HeldQuizProps {
  quizId: string;
  children: (quiz: QuizRecord) => ReactNode;
}

const load = (quizId: string) => void useQuizzesStore.getState().actions.getQuizDetail({ quizId });

/** The quiz whose questions are open below. A page that was opened by itself, as after a reload, loads it first. */
export function HeldQuiz({ quizId, children }: HeldQuizProps) {
  const quiz = useQuizzesStore((state) => state.data[quizId]);
  const hasFailed = useQuizzesStore((state) => state.hasFailedDetail[quizId]);
  useEffect(() => {
    if (!useQuizzesStore.getState().data[quizId]) load(quizId);
  }, [quizId]);
  if (quiz && !quiz.deleted) return children(quiz);
  return (
    <Waiting>
      {!quiz &&
        (hasFailed ? (
          <LoadFailed onRetry={() => load(quizId)} style={tw('flex-1')} />
        ) : (
          <LoadingIndicator size="large" className="flex-1" />
        ))}
    </Waiting>
  );
}

/** Has the way back of its own, since the form that has one isn't there. */
function Waiting({ children }: { children: ReactNode }) {
  useBackPressListener(rootNavigation.goBack);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45 disableInsetTop={false} />
      {children}
    </View>
  );
}
